using Kvor.Services;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Data;

/// <summary>
/// What a liquid looks and sounds like, wherever it runs. Each has a file below <c>content/Liquids</c>, which other content, shaders included,
/// calls by name: <c>Liquids/Water.body</c>.
/// </summary>
public sealed class LiquidInfo : Asset
{
    /// <summary>Its colour in pipes, and what loose drops are known by: keep it away from those of all others.</summary>
    [field: Authored] public Color Body { get; }

    /// <summary>The dark line around it.</summary>
    [field: Authored] public Color Edge { get; }

    /// <summary>Its glints.</summary>
    [field: Authored] public Color Light { get; }

    /// <summary>What flies off it in the air.</summary>
    [field: Authored] public Color Spray { get; }

    /// <summary>What it is painted with where it is a toy: a puddle on the floor, drops on a nose, the water of the town.</summary>
    [field: Authored] public Color Paint { get; }

    /// <summary>Of loose drops, all near the body.</summary>
    [field: Authored] public List<Color> Drops { get; }

    /// <summary>How much they may differ in brightness.</summary>
    [field: Authored] public float Variance { get; }

    /// <summary>The function in <c>Shaders/Liquid.glsl</c> that paints it.</summary>
    [field: Authored] public string Pattern { get; }

    /// <summary>The loop while it runs.</summary>
    [field: Authored] public string Sound { get; }

    /// <summary>Its picture: a glass of it.</summary>
    [field: Authored] public AssetPath<Sprite> Sign { get; }

    /// <summary>How the player takes it when a segment ends with it.</summary>
    [field: Authored] public LiquidFeeling Feeling { get; }

    /// <summary>Something of every liquid. Settings that ask for one that is missing do not load.</summary>
    public static Dictionary<LiquidType, T> Map<T>(Func<LiquidInfo, T> take) =>
        Enum.GetValues<LiquidType>()
            .Where(static liquid => liquid != LiquidType.None)
            .ToDictionary(static liquid => liquid, liquid => take(Of(liquid)));

    public static LiquidInfo Of(LiquidType liquid) =>
        Assets.Load<LiquidInfo>(PathOf(liquid)) ?? throw new SecondFault($"'{PathOf(liquid)}' is missing, or has a mistake: see above.");

    internal static string PathOf(LiquidType liquid) => $"Liquids/{liquid}";
}

/// <summary>What comes over the picture when a segment is lost with a liquid.</summary>
public enum LiquidFeeling
{
    None = VFXEffectType.None,
    Acid = VFXEffectType.Emotion_Acid,
    Fire = VFXEffectType.Emotion_Fire,
    Smile = VFXEffectType.Emotion_Smile,
}
