using System.Globalization;

namespace Modules.UiKit;

/// <summary>Fills with a progress from 0 to 1, and may say it in figures.</summary>
public sealed class ProgressBar : Component
{
    [Authored] private CanvasRect fillTransform;

    /// <summary>Where the fill ends when there is no progress, as a part of the bar.</summary>
    [Authored] private float minAnchor;
    [Authored] private float maxAnchor = 1;
    [Authored] private Label? progressValueLabel;

    /// <summary>What the label says at the two ends.</summary>
    [Authored] private float minProgressValue;
    [Authored] private float maxProgressValue = 1;
    [Authored] private bool isWholeProgressValue;

    /// <summary>Of a value that is not whole, such as "0.0".</summary>
    [Authored] private string progressValueFloatFormat = "";

    /// <summary>Else a fill with round ends leaves a spot.</summary>
    [Authored] private bool shouldDisableFillOnZeroProgress;
    [Authored] private Image? fillImage;
    [Authored] private float progress;

    public float MinAnchor => minAnchor;

    public float MaxAnchor => maxAnchor;

    public float Progress
    {
        get => progress;
        set
        {
            progress = Math.Clamp(value, 0, 1);
            Rebuild();
        }
    }

    /// <exception cref="InvalidOperationException">There is no label to say it.</exception>
    public float MinProgressValue
    {
        get => Said(minProgressValue, "get min");
        set
        {
            minProgressValue = Said(value, "set min");
            Rebuild();
        }
    }

    /// <inheritdoc cref="MinProgressValue"/>
    public float MaxProgressValue
    {
        get => Said(maxProgressValue, "get max");
        set
        {
            maxProgressValue = Said(value, "set max");
            Rebuild();
        }
    }

    protected override void Created() => Rebuild();

    private float Said(float value, string what) =>
        progressValueLabel is null ? throw new InvalidOperationException($"Can't {what} progress value without value label") : value;

    private void Rebuild()
    {
        fillTransform.AnchorMax = fillTransform.AnchorMax with { X = float.Lerp(minAnchor, maxAnchor, progress) };
        if (progressValueLabel is not null)
            progressValueLabel.Text = Write(float.Lerp(minProgressValue, maxProgressValue, progress));
        if (fillImage is not null)
            fillImage.IsEnabled = progress > 0 || !shouldDisableFillOnZeroProgress;
    }

    private string Write(float value) =>
        // 53 of 100 is a little less as a part.
        isWholeProgressValue ? $"{(int)MathF.Round(value, 3)}"
        : progressValueFloatFormat.Length == 0 ? value.ToString(CultureInfo.InvariantCulture)
        : value.ToString(progressValueFloatFormat, CultureInfo.CurrentCulture);
}
