using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Drops that change their colour where liquid comes into a converter.</summary>
public sealed class ConverterLiquidEffectController : Component
{
    /// <summary>Seconds for the last drops.</summary>
    private const float Farewell = 2;

    private SceneObject? vfx;

    /// <summary>The colour of what the converter makes.</summary>
    public Color EndColor { get; set; }

    /// <param name="root">The connector where the liquid comes in.</param>
    public void SpawnVfx(Transform root, LiquidType liquidType)
    {
        var data = DataHub.Instance.PipesData;
        if (data.Effect?.link is not { } link || link.GetAsset() is not SceneObject template)
            return;
        vfx = template.Copy(root);
        link.Unload();
        var place = vfx.Transform;
        place.LocalAngles = place.LocalAngles with { Z = 180 };
        place.LocalPosition = place.LocalPosition with { Y = data.EffectOffset };

        var colors = Colors(data.GetConverterLiquidEffectColor(liquidType), data.StartColorValues, data.EndColorValues);
        foreach (var setter in Below<ParticlesColorSetter>(vfx))
            setter.SetGradient(colors);
        foreach (var effect in Below<ParticleEffect>(vfx))
            effect.Play(withChildren: false);
    }

    public void StopVfx()
    {
        if (!vfx.Exists())
            return;
        foreach (var effect in Below<ParticleEffect>(vfx))
            effect.Stop(withChildren: false);
        vfx.Destroy(Farewell);
        vfx = null;
    }

    /// <summary>The start colour at its own times, then the end colour at its.</summary>
    internal Gradient Colors(Color start, IReadOnlyList<float> startTimes, IReadOnlyList<float> endTimes)
    {
        var keys = new ColorKey[startTimes.Count + endTimes.Count];
        for (int i = 0; i < keys.Length; i++)
            keys[i] = i < startTimes.Count ? new ColorKey(startTimes[i], start) : new ColorKey(endTimes[i % endTimes.Count], EndColor);
        return new Gradient(keys, [new AlphaKey(0, 1), new AlphaKey(1, 1)]);
    }

    private static List<T> Below<T>(SceneObject thing)
        where T : class
    {
        var found = new List<T>();
        thing.GetBelow(found);
        return found;
    }
}
