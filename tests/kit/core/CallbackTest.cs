using System.Runtime.InteropServices;
using Modules.Corvex.Interop;
using Modules.Corvex.Java;

namespace Tests.Kit;

/// <summary>Callbacks that code outside of the program holds.</summary>
public sealed class CallbackTest
{
    private readonly List<object?> heard = [];

    private sealed record Prize(string Name, int Count);

    [Fact]
    public void A_transient_callback_serves_one_call()
    {
        BooleanCallback callback = new BooleanCallbackWrapper(result => heard.Add(result));
        callback.callback(callback.ptr, true);
        callback.callback(callback.ptr, false);
        callback.callback(0, false);
        Assert.Equal([true], heard);
        Assert.Equal("wrapper", Assert.Throws<ArgumentNullException>(() => (VoidCallback)(VoidCallbackWrapper)null!).ParamName);
    }

    [Fact]
    public void A_lasting_callback_serves_until_it_is_disposed()
    {
        var wrapper = new Int32CallbackWrapper(result => heard.Add(result), CallbackWrapperOptions.None);
        var callback = wrapper.GetCallback();
        callback.callback(callback.ptr, 1);
        // A number of another kind finds nothing and takes nothing away.
        callback.callback(callback.ptr, 2);
        Assert.Equal(callback.ptr, wrapper.ToIntPtr());
        wrapper.Dispose();
        callback.callback(callback.ptr, 3);
        Assert.Equal([1, 2], heard);
        new VoidCallbackWrapper(null).GetCallback();
    }

    [Fact]
    public void Native_code_reaches_the_callback()
    {
        // As native code sees it: an address and a number.
        StringCallback callback = new JsonCallbackWrapper<Prize>(heard.Add);
        var address = Marshal.GetFunctionPointerForDelegate(callback.callback);
        var text = Marshal.StringToCoTaskMemUTF8("""{"Name":"Рыба","Count":3}""");
        unsafe
        {
            ((delegate* unmanaged[Cdecl]<nint, nint, void>)address)(callback.ptr, text);
        }
        Marshal.FreeCoTaskMem(text);
        Assert.Equal([new Prize("Рыба", 3)], heard);
    }

    [Fact]
    public void Java_code_reaches_the_callback_by_name()
    {
        JavaProxy proxy = new Modules.Corvex.Interop.Android.JsonCallbackWrapper<Prize>(heard.Add);
        Assert.Equal("org.corvex.foundation.callbacks.EngineJsonCallback", proxy.JavaInterface);
        proxy.Invoke("onComplete", ["""{"Name":"Fish"}"""]);
        new Modules.Corvex.Interop.Android.VoidCallbackWrapper(() => heard.Add("done")).Invoke("onComplete", []);
        new Modules.Corvex.Interop.Android.Int32CallbackWrapper("other", null).Invoke("onComplete", [7]);
        Assert.Equal([new Prize("Fish", 0), "done"], heard);
        Assert.Throws<MissingMethodException>(() => proxy.Invoke("onFailure", []));
    }
}
