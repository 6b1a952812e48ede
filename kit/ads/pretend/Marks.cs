using Modules.General;

namespace Modules.Advertising;

// Marks for tools that edit these settings: when a field is shown. In the running game they do nothing.

/// <summary>Only where one of these kinds exists.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ModuleAttribute(AdModule adModuleType) : Attribute
{
    public AdModule AdModuleType { get; } = adModuleType;
}

/// <summary>Only for this device.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DeviceDpiAttribute(CustomBannerSettings.DeviceDPI dpiType) : Attribute
{
    public CustomBannerSettings.DeviceDPI DpiType { get; } = dpiType;
}
