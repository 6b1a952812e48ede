using System.Diagnostics;

namespace Engine;

// Whatever the device has never drawn takes much longer than the same once more.
internal sealed partial class Painter
{
    /// <summary>The most for each picture. Without a graphics card, painting it takes as long again.</summary>
    private static TimeSpan RehearsalTime => TimeSpan.FromMilliseconds(SoftwareDriver.IsUsed ? 2 : 4);

    /// <summary>One pixel beside the window: everything is done as for a picture, and nothing is seen.</summary>
    private static readonly ScreenArea beside = new(-1, -1, 1, 1);

    private ShadowMap? unseenShadows;

    private void RehearseMore()
    {
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < RehearsalTime && Rehearsal.Next() is { } list)
        {
            if (ShadowMap.HasCasters(list))
                unseenShadows ??= ShadowMap.OfOnePixel();
            Rehearse(list, unseenShadows);
        }
    }

    private void Rehearse(DrawList list, ShadowMap? shadow)
    {
        var (all, calls) = (window, DrawCalls);
        window = beside;
        Draw(list, shadow, framebuffer: 0, beside);
        (window, DrawCalls) = (all, calls);
    }
}
