using Kvor.Services;

/// <summary>The room between the levels. So far only its theme changes: nobody lives in it yet.</summary>
public sealed class Lobby : Component
{
    /// <summary>Who stands in it. "None" is whoever the player has chosen.</summary>
    public PlumberSkinType Skin { get; private set; }

    public void Initialize(PlumberSkinType skin) => Skin = skin;

    public void UpdateTheme(ThemeType type)
    {
        var themed = new List<ThemeInfluencedObject>();
        GetBelow(themed);
        foreach (var one in themed)
            one.UpdateTheme(type);
    }
}
