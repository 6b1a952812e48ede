namespace Engine;

/// <summary>
/// Marks a field that gets one of the game's services: <c>[Service] private IPurse purse;</c>.
/// It is filled when the component joins the world, before any callback, even on inactive objects. Services that start later must be asked for where they are used.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ServiceAttribute : Attribute;
