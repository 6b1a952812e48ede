using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The machine of this game. It does what that of the kit does.</summary>
public sealed class CustomPowerMeterController : PowerMeterController;
