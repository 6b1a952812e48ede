using Newtonsoft.Json;

namespace Modules.Corvex.Interop;

/// <summary>Native code answers with JSON text, and the callback gets the object.</summary>
public sealed class JsonCallbackWrapper<T>(Action<T?>? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : StringCallbackWrapperBase(options)
{
    protected override void OnInvoke(string result) => callback?.Invoke(JsonConvert.DeserializeObject<T>(result));
}
