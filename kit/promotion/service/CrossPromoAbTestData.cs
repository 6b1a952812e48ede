using Modules.General;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Modules.CrossPromo;

/// <summary>How the maker's other games are advertised.</summary>
public interface ICrossPromoAbTestData : ICrossPromoAdvertisingAbTestData, IAbTestData
{
    Color xPromoInterstitialAppNameColor { get; }
    Color xPromoInterstitialAppNameShadowColor { get; }
    Color xPromoInterstitialBackgroundColor { get; }
    float xPromoInterstitialSkipButtonShowDelay { get; }
    float xPromoInterstitialCloseButtonShowDelay { get; }
    int xPromoInGameStartLevel { get; }
    bool xPromoInGameCloseOnClick { get; }
    bool xPromoInterstitialIsVideoLooped { get; }
    bool xPromoInterstitialCloseOnCLick { get; }
    IReadOnlyDictionary<Placement, InGamePlacementData> crossPromoInGameSettings { get; }
}

// The members have the names that the tests' files use, as they were once misspelt.

/// <inheritdoc cref="ICrossPromoAbTestData"/>
public sealed class CrossPromoAbTestData(params IReadOnlyList<Placement> placements) : ICrossPromoAbTestData
{
    public CrossPromoAbTestData()
        : this(Placement.MainMenu) { }

    public Color xPromoInterstitialAppNameColor { get; set; } = Color.White;
    public Color xPromoInterstitialAppNameShadowColor { get; set; } = Color.Black;
    public Color xPromoInterstitialBackgroundColor { get; set; } = Color.Black;
    public float xPromoInterstitialSkipButtonShowDelay { get; set; } = 4;
    public float xPromoInterstitialCloseButtonShowDelay { get; set; } = 2;
    public int xPromoIntersititalPresentationOffset { get; set; } = 4;
    public int xPromoInterstitialMaxPerDay { get; set; } = 3;
    public int xPromoFirstInterstitialShowNumber { get; set; } = 4;

    /// <summary>The window in the game's own screens comes from this level on.</summary>
    public int xPromoInGameStartLevel { get; set; } = 1;

    public bool xPromoInGameCloseOnClick { get; set; }
    public bool xPromoInterstitialIsVideoLooped { get; set; }
    public bool xPromoInterstitialCloseOnCLick { get; set; } = true;

    public IReadOnlyDictionary<Placement, InGamePlacementData> crossPromoInGameSettings { get; set; } =
        placements.ToDictionary(static placement => placement, static _ => new InGamePlacementData());

    // Older tests still send these; each placement has its own now.
    public Color xPromoInGameBackgroundColor { get; set; } = Color.White;
    public Color xPromoInGameButtonColor { get; set; } = Color.White;
    public string xPromoInGameText { get; set; } = "OUR OTHER GAMES";
    public int xPromoInGameTextSize { get; set; } = 28;
    public Vector2 xPromoInGameSize { get; set; } = new(400, 480);
    public Vector2 xPromoInGamePosition { get; set; } = new(float.PositiveInfinity);
    public float xPromoInGameRotation { get; set; }

    [JsonConverter(typeof(StringEnumConverter))]
    public Placement xPromoInGamePlacement { get; set; } = Placement.MainMenu;
}
