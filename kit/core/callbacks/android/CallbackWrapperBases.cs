using Modules.Corvex.Java;

namespace Modules.Corvex.Interop.Android;

// The Java side calls these methods by name, so they are written as it writes them.

public abstract class BooleanCallbackWrapperBase(string javaInterface) : JavaProxy(javaInterface)
{
    public abstract void onComplete(bool result);
}

public abstract class Int32CallbackWrapperBase(string javaInterface) : JavaProxy(javaInterface)
{
    public abstract void onComplete(int result);
}

public abstract class StringCallbackWrapperBase(string javaInterface) : JavaProxy(javaInterface)
{
    public abstract void onComplete(string result);
}

public abstract class VoidCallbackWrapperBase(string javaInterface) : JavaProxy(javaInterface)
{
    public abstract void onComplete();
}
