namespace Quellan.Roulette;

/// <summary>The kit's own, under the name that the older wheel knows.</summary>
public static class RouletteUtil
{
    /// <inheritdoc cref="Modules.UiKit.RouletteUtil.SetObjectActive"/>
    public static void SetObjectActive(SceneObject thing, bool isActive) => Modules.UiKit.RouletteUtil.SetObjectActive(thing, isActive);

    /// <inheritdoc cref="Modules.UiKit.RouletteUtil.ToTotalHHMMSS"/>
    public static string ToTotalHHMMSS(TimeSpan span, string mask) => Modules.UiKit.RouletteUtil.ToTotalHHMMSS(span, mask);
}
