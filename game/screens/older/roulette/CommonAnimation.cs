namespace Quellan.Roulette;

/// <summary>How long something of the older wheel takes.</summary>
public sealed class CommonAnimation : Modules.UiKit.CommonAnimation;
