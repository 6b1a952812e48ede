using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Kvor.Gui;

/// <summary>Drops on the glass before the room, in the colours of whatever has splashed there.</summary>
public sealed class GlassSplash : Component
{
    private readonly List<ParticleEffect> drops = [];

    public void Paint(LiquidType liquid)
    {
        var look = Assets.Load<LiquidInfo>($"Liquids/{liquid}")!;
        GetBelow(drops);
        foreach (var effect in drops)
            effect.Colors = [look.Body, look.Body, look.Light];
    }
}
