using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Kvor.Gui;

/// <summary>Drops on the glass before the room, along the edges of the window, in the colours of whatever has splashed there.</summary>
public sealed class GlassSplash : Component
{
    /// <summary>Only what burns brings them.</summary>
    [Authored] private SceneObject? flames;

    /// <summary>Money does not run down a glass.</summary>
    [Authored] private SceneObject? coins;

    private readonly List<ParticleEffect> drops = [];

    public void Paint(LiquidType liquid)
    {
        if (liquid == LiquidType.Money && coins is not null)
        {
            coins.IsActive = true;
            foreach (var effect in drops)
                effect.IsEnabled = false;
            return;
        }
        var look = LiquidInfo.Of(liquid);
        foreach (var effect in drops)
            effect.Colors = [look.Body, look.Body, look.Light];
        flames?.IsActive = liquid is LiquidType.Fire or LiquidType.Petrol;
    }

    protected override void Created()
    {
        GetBelow(drops);
        foreach (var effect in drops)
            effect.Shape.Scale *= new Vector3(Screen.Seen.Width / Screen.Width, 1, 1);
    }
}
