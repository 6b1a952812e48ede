using Modules.UiKit;

namespace Modules.Builder;

public class BuilderScreen : UiScreen
{
    [field: Authored]
    public NewTrophyUnlockPanel NewTrophyUnlockPanel { get; }
}
