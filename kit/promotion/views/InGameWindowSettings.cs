using Modules.General;

namespace Modules.CrossPromo;

/// <summary>How the windows with other games look as long as no remote test says otherwise.</summary>
public sealed class InGameWindowSettings : ScriptableSingleton<InGameWindowSettings>
{
    [Authored]
    private Dictionary<Placement, InGamePlacementData> placements = new() { [Placement.MainMenu] = new InGamePlacementData() };

    public IReadOnlyDictionary<Placement, InGamePlacementData> Placements => placements;
}
