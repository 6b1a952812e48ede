namespace Modules.General;

/// <summary>How values of the tree stand in the preferences. The type at the call decides: these few have a form of their own, all others are JSON.</summary>
internal static class StoredState
{
    private static readonly Dictionary<Type, (Action<string, object?> Write, Func<string, object?, object?> Read)> forms = new()
    {
        [typeof(int)] = ((key, value) => CustomPrefs.SetInt(key, (int)value!), (key, byDefault) => CustomPrefs.GetInt(key, (int)byDefault!)),
        [typeof(float)] = ((key, value) => CustomPrefs.SetFloat(key, (float)value!), (key, byDefault) => CustomPrefs.GetFloat(key, (float)byDefault!)),
        [typeof(bool)] = ((key, value) => CustomPrefs.SetBool(key, (bool)value!), (key, byDefault) => CustomPrefs.GetBool(key, (bool)byDefault!)),
        [typeof(string)] = ((key, value) => CustomPrefs.SetString(key, (string?)value), (key, byDefault) => CustomPrefs.GetString(key, (string?)byDefault)),
        [typeof(DateTime)] = (
            (key, value) => CustomPrefs.SetDateTime(key, (DateTime)value!),
            (key, byDefault) => CustomPrefs.GetDateTime(key, (DateTime)byDefault!)
        ),
    };

    public static void Write<T>(string key, T value)
    {
        if (forms.TryGetValue(typeof(T), out var form))
            form.Write(key, value);
        else
            CustomPrefs.SetString(key, StoredObject.Write(value));
    }

    public static T? Read<T>(string key, T? byDefault)
    {
        if (forms.TryGetValue(typeof(T), out var form))
            return (T?)form.Read(key, byDefault);
        return StoredObject.Find(key, byDefault);
    }
}
