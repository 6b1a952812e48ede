using System.Globalization;

namespace Kvor.Tuning;

/// <summary>Writes how many pictures were drawn in the last half of a second, as a number for a whole one.</summary>
public sealed class FpsCounter : Component
{
    private const double Span = 0.5;

    [Authored] private Label label;

    private double since;
    private int frames;

    protected override void Enabled() => (since, frames) = (Time.UnscaledNow, 0);

    protected override void Update()
    {
        frames++;
        double passed = Time.UnscaledNow - since;
        if (passed < Span)
            return;
        label.Text = Math.Round(frames / passed).ToString(CultureInfo.CurrentCulture);
        (since, frames) = (Time.UnscaledNow, 0);
    }
}
