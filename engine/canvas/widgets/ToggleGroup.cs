namespace Engine;

/// <summary>Of its toggles at most one is on: choosing one switches the others off.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>The player may switch off the one that is on.</summary>
    [field: Authored] public bool MayHaveNone { get; set; }

    internal List<Toggle> Members { get; } = [];

    /// <summary>This one is on now, and so no other is.</summary>
    public void Choose(Toggle chosen)
    {
        chosen.IsOn = true;
        // By index: those who hear of it may add and remove toggles.
        for (int i = Members.Count - 1; i >= 0; i--)
            if (i < Members.Count && Members[i] != chosen)
                Members[i].IsOn = false;
    }

    public bool IsAnyOn(Toggle? except = null)
    {
        foreach (var toggle in Members)
            if (toggle != except && toggle.IsOn)
                return true;
        return false;
    }
}
