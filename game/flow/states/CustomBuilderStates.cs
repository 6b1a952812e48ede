using Kvor.Services;
using Modules.Builder;
using Modules.General;

/// <summary>The town as the menu opens it. It has a camera of its own; the game's comes back with the menu.</summary>
public sealed class CustomBuilderFreeLookState : BuilderFreeLookState
{
    /// <summary>In the town's measure: a fifth of what is seen.</summary>
    private const float Further = 1.1f;

    public override void OnExit()
    {
        TownStage.LightTheGame();
        base.OnExit();
    }

    protected override void Open()
    {
        TownStage.DarkenTheGame();
        base.Open();
        // No decorations lie over the lower part of the picture: the first place moves down there, and more of the town comes into view.
        if (Builder.DecorService.HaveAvailableToUnlock)
            return;
        var rig = BuilderController.Instance!.CameraRig;
        rig.Position += Further * Vector3.Normalize(Vector3.Cross(rig.Right with { Y = 0 }, Vector3.UnitY));
    }
}

/// <summary>After some levels something is built. The visit itself brings the stars for it.</summary>
public sealed class CustomBuilderUnlockState : BuilderUnlockState
{
    public ICurrencyService currency = null!;

    private bool areStarsThere;

    public override void OnEnter()
    {
        BringStars();
        areStarsThere = false;
        // Whoever was interrupted during his last visit still has its stars: it goes on after the next level.
        if (!IsVisitDue() && (Price < 0 || currency.GetStars() < Price))
        {
            CloseState();
            return;
        }
        base.OnEnter();
    }

    /// <summary>Call it when the level's result comes: many close the game there, and would lose a building.</summary>
    public void BringStars()
    {
        if (areStarsThere || !IsVisitDue())
            return;
        areStarsThere = true;
        currency.EarnStars(Math.Max(0, Price));
    }

    public override void OnExit()
    {
        TownStage.LightTheGame();
        base.OnExit();
    }

    protected override void Open()
    {
        TownStage.DarkenTheGame();
        base.Open();
    }

    private static int Price => Builder.UnlockService.GetNextUnlockPrice();

    private static bool IsVisitDue() =>
        KitServices.AdvertisingManager?.GetPlacementSettings(BuilderUnlockPanel.RewardedVideoPlacement).showAdsState is not (null or RewardedVideoShowingAdsState.None);
}

/// <summary>The town brings its own camera and light.</summary>
internal static class TownStage
{
    public static void DarkenTheGame()
    {
        var game = GameManager.Instance!;
        game.GameCamera.Owner.IsActive = false;
        game.GameLight?.IsActive = false;
    }

    /// <summary>The camera comes back with the menu.</summary>
    public static void LightTheGame() => GameManager.InstanceIfExist?.GameLight?.IsActive = true;
}
