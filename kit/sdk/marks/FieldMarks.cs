namespace Modules.General;

// Marks for tools that edit settings: how a field is shown. In the running game they do nothing.

/// <summary>Shown as a button.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ButtonAttribute : Attribute;

/// <summary>An array with one element for each value of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumArrayAttribute(string propertyName, Type enumType) : Attribute
{
    public string PropertyName { get; } = propertyName;

    public Type EnumType { get; } = enumType;
}

/// <summary>Several values of the enumeration at once.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagsAttribute : Attribute;

/// <summary>Stands in for a member of the same name.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class OverrideAttribute : Attribute;

/// <summary>Written through a property.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class PropertyValueAttribute(string propertySetter) : Attribute
{
    public string PropertyName { get; } = propertySetter;
}

/// <summary>A layer of sorting, written through a property.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SortingLayerAttribute(string propertySetter) : PropertyValueAttribute(propertySetter);

/// <summary>The path of an asset of a kind.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ResourceLinkAttribute(Type? resourceType = null) : Attribute
{
    public Type ResourceType { get; } = resourceType ?? typeof(EngineObject);
}

/// <summary>The name of a scene.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SceneNameAttribute : Attribute;

/// <summary>A vector on one line.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VectorCompactAttribute : Attribute;
