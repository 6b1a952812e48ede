namespace Modules.General;

/// <summary>Kinds of values that settings can hold without saying beforehand which. Those from <see cref="Vector4"/> on are only named.</summary>
public enum SerializedType
{
    Boolean = 1,
    Integer = 2,
    Float = 3,
    String = 4,
    ObjectReference = 5,
    Vector2 = 6,
    Vector3 = 7,
    Vector4 = 8,
    Rect = 9,
    AnimationCurve = 10,
    Bounds = 11,
    Gradient = 12,
    Quaternion = 13,
    Generic = 14,
}

/// <summary>A named value of one of a few kinds.</summary>
public sealed class SerializedValue
{
    private static readonly Dictionary<Type, SerializedType> typeDict = new()
    {
        [typeof(bool)] = SerializedType.Boolean,
        [typeof(int)] = SerializedType.Integer,
        [typeof(float)] = SerializedType.Float,
        [typeof(string)] = SerializedType.String,
        [typeof(EngineObject)] = SerializedType.ObjectReference,
        [typeof(Vector2)] = SerializedType.Vector2,
        [typeof(Vector3)] = SerializedType.Vector3,
        [typeof(Enum)] = SerializedType.Integer,
    };

    // One place for each kind: the type says which one counts.
    [Authored] private bool boolValue;
    [Authored] private int intValue;
    [Authored] private float floatValue;
    [Authored] private string? stringValue;
    [Authored] private EngineObject? objectValue;
    [Authored] private Vector2 vector2Value;
    [Authored] private Vector3 vector3Value;
    [Authored] public SerializedType parameterType;
    [Authored] public string parameterName = "";

    public SerializedValue() { }

    /// <exception cref="KeyNotFoundException">Values of this class cannot be held.</exception>
    public SerializedValue(object value, string name)
        : this(value.GetType(), name) => Value = value;

    /// <inheritdoc cref="SerializedValue(object, string)"/>
    public SerializedValue(Type type, string name)
    {
        parameterName = name;
        SetParameterType(type);
    }

    /// <exception cref="InvalidCastException">The value is of another kind.</exception>
    public object? Value
    {
        get =>
            parameterType switch
            {
                SerializedType.Boolean => boolValue,
                SerializedType.Integer => intValue,
                SerializedType.Float => floatValue,
                SerializedType.String => stringValue,
                SerializedType.ObjectReference => objectValue,
                SerializedType.Vector2 => vector2Value,
                SerializedType.Vector3 => vector3Value,
                _ => null,
            };
        set
        {
            switch (parameterType)
            {
                case SerializedType.Boolean:
                    boolValue = As<bool>(value);
                    break;
                case SerializedType.Integer:
                    intValue = As<int>(value);
                    break;
                case SerializedType.Float:
                    floatValue = As<float>(value);
                    break;
                case SerializedType.String:
                    stringValue = value is null ? null : As<string>(value);
                    break;
                case SerializedType.ObjectReference:
                    objectValue = value is null ? null : As<EngineObject>(value);
                    break;
                case SerializedType.Vector2:
                    vector2Value = As<Vector2>(value);
                    break;
                case SerializedType.Vector3:
                    vector3Value = As<Vector3>(value);
                    break;
            }
        }
    }

    public void SetParameterType(Type type) =>
        parameterType = typeDict.TryGetValue(type, out var kind)
            ? kind
            : throw new KeyNotFoundException($"'{parameterName}' cannot hold a {type.Name}.");

    private T As<T>(object? value) =>
        value is T fitting
            ? fitting
            : throw new InvalidCastException($"'{parameterName}' holds a {typeof(T).Name}, not a {value?.GetType().Name ?? "none"}.");
}
