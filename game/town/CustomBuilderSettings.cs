using Kvor.Services;
using Modules.Builder;

namespace Kvor.Town;

/// <summary>The town is paid in stars.</summary>
public sealed class CustomBuilderSettings(Transform root, ICurrencyService currency) : IBuilderSettings
{
    public Transform Root => root;
    public Func<int, bool> IsEnoughCurrency => count => currency.GetStars() >= count;
    public Action<int> SpendMoney => currency.SpendStars;
    public string BuildingPreviewSoundKey => "building_choose";
    public string BuildingUnlockSoundKey => "building_completed";
    public string DecorUnlockSoundKey => "building_completed";
    public bool ShouldShowDecorAfterUnlock => true;
    public float LocationUnlockDelay => 0;
    public bool ZoomOutToPreviousPosition => false;
}
