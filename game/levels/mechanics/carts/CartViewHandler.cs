using Kvor.Services;
using Quellan.Data;

/// <summary>The heap in a cart rises, then something special comes up, and now and then a number leaps out.</summary>
public sealed class CartViewHandler : Component
{
    [Service] private IVibrationService vibration;

    /// <summary>Coins of the player from one label to the next.</summary>
    private const int LabelStep = 20;
    private const float SmallLabel = 0.1f;

    [Authored] private Transform coinsImageTransform;

    /// <summary>Each cart has one of them.</summary>
    [Authored] private Transform[] specialObjectsVariants = [];

    [Authored] private Transform announcerRoot;

    /// <summary>Local heights, empty and full.</summary>
    [Authored] private float minCoinsTransformPosition;

    [Authored] private float maxCoinsTransformPosition;

    /// <summary>Labels fly up, and so many degrees to either side.</summary>
    [Authored] private float announcerFlightAngle = 45;

    [Authored] private float flightRadius = 2;
    [Authored] private float flightDuration = 0.35f;
    [Authored] private float fadeDelay = 1;
    [Authored] private float fadeDuration = 0.4f;

    private Transform? specialObjectsTransform;
    private int lastShownMoneyAnnouncer;

    public void UpdateFillPercent(float fillPercent)
    {
        var data = DataHub.Instance.DungeonData;
        Raise(coinsImageTransform, fillPercent / data.CartCoinsHillFillPercent);
        if (specialObjectsTransform is not null)
            Raise(specialObjectsTransform, (fillPercent - data.MinFillPercentForSpecialObjectsShow) / (1 - data.MinFillPercentForSpecialObjectsShow));
        CheckAnnouncer(fillPercent);
    }

    /// <summary>At round numbers it tells what is in the cart, in coins of the player.</summary>
    public void CheckAnnouncer(float fillPercent)
    {
        int worth = CartsProgressCounter.GetWorth(fillPercent);
        if (lastShownMoneyAnnouncer < worth && worth % LabelStep == 0)
            ShowLabel(worth);
        lastShownMoneyAnnouncer = worth;
    }

    protected override void Created()
    {
        int chosen = Chance.Between(0, specialObjectsVariants.Length);
        for (int i = 0; i < specialObjectsVariants.Length; i++)
            specialObjectsVariants[i].Owner.IsActive = i == chosen;
        specialObjectsTransform = specialObjectsVariants[chosen];
        UpdateFillPercent(0);
    }

    private void Raise(Transform thing, float part) =>
        thing.LocalPosition = thing.LocalPosition with { Y = float.Lerp(minCoinsTransformPosition, maxCoinsTransformPosition, Math.Clamp(part, 0, 1)) };

    private void ShowLabel(int worth)
    {
        if (DataHub.Instance.DungeonData.Announcer?.Copy(announcerRoot) is not { } announcer || announcer.GetBelow<Label>() is not { } label)
            return;
        label.Text = $"+{worth}";
        var (sin, cos) = MathF.SinCos((90 + Chance.Between(-announcerFlightAngle, announcerFlightAngle)) * Angles.ToRadians);
        announcer.Transform.LocalScale = new Vector3(SmallLabel);
        announcer.Transform
            .LocalMoveTo(new Vector3(cos, sin, 0) * flightRadius, flightDuration, Ease.InOutSine)
            .With(announcer.Transform.ScaleTo(worth / 100f + 1, flightDuration, Ease.InOutSine))
            .Wait(fadeDelay)
            .Then(label.FadeTo(0, fadeDuration, Ease.InQuad))
            .Then(() => announcer.Destroy())
            .EndsWith(this);
        vibration.PlayVibration(HapticType.Selection);
    }
}
