using Modules.Sound;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Data;

/// <summary>Loose drops are known by their colour alone, so no two liquids may come near each other; and each can be heard, and felt.</summary>
internal sealed class LiquidsRule : ContentRule
{
    // Where drops of two liquids touch, their colours mix: what lies between two bodies must not be taken for a third.
    private const float LeastDistance = 0.25f;

    public override IEnumerable<string> FindFaults()
    {
        if (!GameContent.IsThere)
            yield break;
        foreach (string path in Enum.GetValues<LiquidType>().Where(static liquid => liquid != LiquidType.None).Select(LiquidInfo.PathOf))
            if (Assets.Load<LiquidInfo>(path) is null && Assets.FindFault(path, typeof(LiquidInfo)) is { } fault)
                yield return fault;
        var liquids = LiquidInfo.Map(static liquid => liquid);
        var sounds = Assets.Load<SoundKeys>()?.Groups.Values.SelectMany(static keys => keys).ToHashSet();
        foreach (var (name, liquid) in liquids)
        {
            if (liquid.Feeling == LiquidFeeling.None)
                yield return $"{Assets.PlaceOf(liquid, "")}: 'feeling' is missing. Say how the player takes it: {string.Join(", ", Enum.GetValues<LiquidFeeling>().Skip(1))}.";
            if (sounds?.Contains(liquid.Sound) == false)
                yield return $"{name} sounds like '{liquid.Sound}', which SoundKeys does not have.";
            foreach (var (other, near) in liquids)
                if (name < other && Distance(liquid.Body, near.Body) is < LeastDistance and var distance)
                    yield return $"{name} and {other} cannot be told apart: their bodies differ by {distance:0.00}, and need {LeastDistance}.";
            foreach (var drop in liquid.Drops)
                if (liquids.MinBy(one => Distance(one.Value.Body, drop)).Key is var taken && taken != name)
                    yield return $"Drops of {name} would be taken for {taken}: bring their colours nearer to its body.";
        }
    }

    private static float Distance(Color one, Color other) => Vector3.Distance(new Vector3(one.R, one.G, one.B), new Vector3(other.R, other.G, other.B));
}
