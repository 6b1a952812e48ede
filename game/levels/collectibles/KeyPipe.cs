using Quellan.Data;
using Quellan.Level;

namespace Quellan.Pipes;

/// <summary>Holds a key that liquid washes out on its way, in or out.</summary>
public sealed class KeyPipe : Pipe
{
    [Authored] private LevelKey? levelKey;

    public override bool HasActiveWaterFlow
    {
        get => base.HasActiveWaterFlow;
        set
        {
            base.HasActiveWaterFlow = value;
            if (levelKey is { } key)
                Tween.After(Length * 0.5f / DataHub.Instance.PipesData.WaterSpeed, key.Fly).For(this).EndsWith(key);
        }
    }

    /// <summary>Emptied for a new start it gives nothing away.</summary>
    public override void Reset()
    {
        base.Reset();
        Tweens.Kill(this);
    }
}
