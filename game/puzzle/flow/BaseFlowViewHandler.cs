using Kvor.Services;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Shows the liquid inside a pipe or hose.</summary>
public class BaseFlowViewHandler : Component
{
    [Service] private ISoundsService sounds;

    [Authored]
    private List<string> soundsList =
    [
        "tube_full_up_01",
        "tube_full_up_02",
        "tube_full_up_03",
        "tube_full_up_04",
        "tube_full_up_05",
    ];

    /// <summary>How long one of these sounds runs until its last note, which says "full".</summary>
    private const float LastNote = 0.26f;

    /// <summary>How many-th it is on the liquid's way: each piece sounds higher than the one before. Below 0 nothing is heard.</summary>
    public int Order { get; set; }

    public virtual void Initialize() { }

    /// <summary>Liquid comes in at a connector and needs some seconds to the other end.</summary>
    public virtual void FillPipe(BaseConnector connector, LiquidType liquidType, float duration)
    {
        if (Order < 0 || soundsList.Count == 0)
            return;
        string note = soundsList[Math.Min(Order, soundsList.Count - 1)];
        Tween.After(Math.Max(0, duration - LastNote), () => sounds.Play(note)).For(this).EndsWith(this);
    }

    /// <summary>It runs dry, beginning at a connector.</summary>
    public virtual void ReleasePipe(BaseConnector connector, float duration) { }

    /// <summary>What comes next comes with a push.</summary>
    public virtual void Swell() { }

    public virtual void CustomReset() { }
}
