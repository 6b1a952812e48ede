using Modules.General;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Modules.CrossPromo;

// The members have the names that the tests' files use. Colours are texts as web pages write them.

/// <summary>How the window with another game looks at one placement.</summary>
public sealed class InGamePlacementData
{
    public float headerHeight { get; set; } = 40;
    public float footerHeight { get; set; } = 40;

    // A test that sends only one of a text's values leaves the others as they are.

    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public CrossPromoTextData header { get; set; } = new(TextAlignment.MiddleCenter);

    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public CrossPromoTextData footer { get; set; } = new(TextAlignment.MiddleLeft);

    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public CrossPromoTextData buttonText { get; set; } = new(TextAlignment.MiddleCenter);

    public Vector2 buttonSize { get; set; } = new(80, 36);
    public string headerColor { get; set; } = Color.Clear.ToHex();
    public string footerColor { get; set; } = Color.Clear.ToHex();
    public string buttonColor { get; set; } = "#FFF";
    public string backgroundColor { get; set; } = "white";
    public Vector2 windowSize { get; set; } = new(400, 480);

    /// <summary>Infinite: where the template has it.</summary>
    public Vector2 windowPosition { get; set; } = new(float.PositiveInfinity);

    /// <summary>Degrees.</summary>
    public float windowRotation { get; set; }

    public Vector2 windowOffsetMin { get; set; } = new(10);
    public Vector2 windowOffsetMax { get; set; } = new(-10);
}

public sealed class CrossPromoTextData(TextAlignment alignment)
{
    /// <summary>Empty: what the template says.</summary>
    public string text { get; set; } = "";

    public int size { get; set; } = 28;
    public string color { get; set; } = "black";

    [JsonConverter(typeof(StringEnumConverter))]
    public TextAlignment alignment { get; set; } = alignment;
}
