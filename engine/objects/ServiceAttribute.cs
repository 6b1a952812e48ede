namespace Engine;

/// <summary>
/// A field that holds what one of the game's services does: <c>[Service] private IPurse purse;</c>. It is filled when the component joins the
/// world, before any callback runs and also where it is switched off. What the start brings later is asked for at use instead.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ServiceAttribute : Attribute;
