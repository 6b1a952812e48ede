namespace Modules.UiKit;

/// <summary>For editors: an order among others, chosen from a list. In the running game it does nothing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OrderSelectorAttribute : Attribute;
