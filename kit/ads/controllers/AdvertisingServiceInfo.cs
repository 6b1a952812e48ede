using Modules.General;

namespace Modules.Advertising;

/// <summary>A back end that has started, with its module for one kind of advertisement.</summary>
public sealed class AdvertisingServiceInfo<T>(IAdvertisingService advertisingService, T controlledElement)
    where T : EventAdsImplementor
{
    public IAdvertisingService AdvertisingService { get; } = advertisingService;

    public T ControlledElement { get; } = controlledElement;

    /// <summary>Of the advertisement that was loaded last.</summary>
    public string UnitId { get; set; } = "";
}
