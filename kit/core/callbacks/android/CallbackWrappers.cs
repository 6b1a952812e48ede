/*
 * Hands answers from the Java side to managed delegates. Each wrapper passes the name of a Java
 * interface down to JavaProxy, and Java reaches the delegate by calling onComplete. The short
 * constructors fill in a name for the kind of result; the long ones take another interface. A null
 * delegate is allowed, and the answer is then dropped.
 */
using Newtonsoft.Json;

namespace Modules.Corvex.Interop.Android;

/// <summary>A callback as an object of the phone's library.</summary>
public sealed class BooleanCallbackWrapper(string javaInterface, Action<bool>? callback) : BooleanCallbackWrapperBase(javaInterface)
{
    /// <summary>
    /// The name is plain text that the C# compiler can't check, so a rename on the Java side must
    /// be repeated here.
    /// </summary>
    public BooleanCallbackWrapper(Action<bool>? callback)
        : this("org.corvex.foundation.callbacks.EngineBooleanCallback", callback) { }

    public override void onComplete(bool result) => callback?.Invoke(result);
}

/// <inheritdoc cref="BooleanCallbackWrapper"/>
public sealed class Int32CallbackWrapper(string javaInterface, Action<int>? callback) : Int32CallbackWrapperBase(javaInterface)
{
    public Int32CallbackWrapper(Action<int>? callback)
        : this("org.corvex.foundation.callbacks.EngineInt32Callback", callback) { }

    public override void onComplete(int result) => callback?.Invoke(result);
}

/// <inheritdoc cref="BooleanCallbackWrapper"/>
public sealed class StringCallbackWrapper(string javaInterface, Action<string>? callback) : StringCallbackWrapperBase(javaInterface)
{
    public StringCallbackWrapper(Action<string>? callback)
        : this("org.corvex.foundation.callbacks.EngineStringCallback", callback) { }

    public override void onComplete(string result) => callback?.Invoke(result);
}

/// <inheritdoc cref="BooleanCallbackWrapper"/>
public sealed class VoidCallbackWrapper(string javaInterface, Action? callback) : VoidCallbackWrapperBase(javaInterface)
{
    public VoidCallbackWrapper(Action? callback)
        : this("org.corvex.foundation.callbacks.EngineVoidCallback", callback) { }

    public override void onComplete() => callback?.Invoke();
}

/// <summary>The phone answers with JSON text, and the callback gets the object.</summary>
public sealed class JsonCallbackWrapper<T>(string javaInterface, Action<T?>? callback) : StringCallbackWrapperBase(javaInterface)
{
    /// <summary>
    /// Java still sends a string; only the interface name differs from that of
    /// StringCallbackWrapper.
    /// </summary>
    public JsonCallbackWrapper(Action<T?>? callback)
        : this("org.corvex.foundation.callbacks.EngineJsonCallback", callback) { }

    /// <summary>
    /// Without a callback the text is not even parsed, because ?. skips the argument too. Malformed
    /// JSON throws out of onComplete before the callback runs.
    /// </summary>
    public override void onComplete(string result) => callback?.Invoke(JsonConvert.DeserializeObject<T>(result));
}
