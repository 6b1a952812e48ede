using Kvor.Services;
using Modules.General;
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

    public virtual void Initialize() { }

    /// <summary>Liquid comes in at a connector and needs some seconds to the other end.</summary>
    public virtual void FillPipe(BaseConnector connector, LiquidType liquidType, float duration)
    {
        if (soundsList.RandomObject() is { } sound)
            sounds.Play(sound);
    }

    /// <summary>It runs dry, beginning at a connector.</summary>
    public virtual void ReleasePipe(BaseConnector connector, float duration) { }

    public virtual void CustomReset() { }
}
