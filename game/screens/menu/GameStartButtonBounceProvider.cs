using Kvor.Services;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>A start button that hops before certain levels.</summary>
public sealed class GameStartButtonBounceProvider : Component
{
    [Service] private ILevelService levelService;

    [Authored] private Animator buttonAnimator;
    [Authored] private LevelType[] levelTypes;

    public bool IsBounceAvailable() => Owner.IsActiveInHierarchy && levelTypes.Contains(levelService.CurrentLevelType);

    public void SetBounceActive(bool isActive) => DataHub.Instance.Gui.SetButtonBounceActive(buttonAnimator, isActive);
}
