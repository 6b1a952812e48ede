namespace Modules.General;

/// <summary>Any object of the kit, kept in settings as JSON and the name of its class.</summary>
public sealed class JSONSerializedValue : IAuthored
{
    [Authored] private string json = "";
    [Authored] private string type = "";

    private object? _value;

    public object? Value
    {
        get => _value;
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            _value = value;
            type = value.GetType().FullName ?? "";
            json = JsonConvert.SerializeObject(value);
        }
    }

    public void BeforeSaving()
    {
        if (_value is not null)
            json = JsonConvert.SerializeObject(_value);
    }

    public void AfterLoading()
    {
        if (json.Length > 0 && JsonConvert.DeserializeObject(json, FindClass()) is { } value)
            Value = value;
    }

    private Type FindClass() =>
        type.Length == 0
            ? typeof(object)
            : typeof(JSONSerializedValue).Assembly.GetType(type)
                ?? typeof(object).Assembly.GetType(type)
                ?? throw new TypeLoadException($"There is no class '{type}' for the value {json}.");
}
