using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Modules.Corvex.Java;

namespace Modules.General;

/// <summary>
/// The desktop's native side: C# classes that answer under the names by which the kit calls its native libraries. A call runs on the caller's thread;
/// what a library reports later comes on the host's own thread, as it does on a phone.
/// </summary>
public sealed class NativeHost : IJavaRuntime
{
    private readonly ConcurrentDictionary<string, object> libraries = new();
    private readonly BlockingCollection<Action> reports = [];
    private int waiting;

    static NativeHost() => Runtime.AlsoReset(static () => Current = null);

    private NativeHost() => new Thread(Report) { IsBackground = true, Name = "Native host" }.Start();

    /// <summary>None until something native is needed, or where a real phone is.</summary>
    public static NativeHost? Current
    {
        get;
        private set
        {
            field?.reports.CompleteAdding();
            field = value;
        }
    }

    /// <summary>Starts the host where there is no native side yet. The kit does it by itself, at the first call.</summary>
    public static void Start()
    {
        if (JavaRuntime.Current is null)
            JavaRuntime.Current = Current = new NativeHost();
    }

    /// <summary>Puts another class behind a name, as tests do. Its public methods have the names that are called.</summary>
    public void Register(string className, object library) => libraries[className] = library;

    /// <summary>Calls something on the host's thread, after all that was reported before.</summary>
    public void Post(Action report)
    {
        if (reports.IsAddingCompleted)
            return;
        Interlocked.Increment(ref waiting);
        reports.Add(report);
    }

    /// <summary>Waits until all that was reported has been heard: where frames are played faster than time, another thread is always late.</summary>
    public static void CatchUp()
    {
        while (Current is { } host && Volatile.Read(ref host.waiting) > 0)
            Thread.Yield();
    }

    /// <summary>Answers through a callback that came as an argument.</summary>
    public void Report(JavaProxy? callback, params object?[] arguments) => Post(() => callback?.Invoke("OnCallback", arguments));

    public bool Knows(string className) => libraries.ContainsKey(className) || NativeLibraries.Makers.ContainsKey(className);

    public object? CallStatic(string className, string methodName, object?[] arguments) =>
        Ask(className, methodName, BindingFlags.InvokeMethod, arguments);

    public object? GetStatic(string className, string fieldName) => Ask(className, fieldName, BindingFlags.GetProperty, []);

    private object? Ask(string className, string member, BindingFlags kind, object?[] arguments)
    {
        var library = libraries.GetOrAdd(
            className,
            static (name, host) =>
                NativeLibraries.Makers.TryGetValue(name, out var make)
                    ? make(host)
                    : throw new TypeLoadException($"This system has no native class {name}. Register one with the native host."),
            this
        );
        const BindingFlags Members = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions;
        return library.GetType().InvokeMember(member, kind | Members, null, library, arguments, CultureInfo.InvariantCulture);
    }

    /// <summary>Runs until the host is replaced; what waits then is dropped.</summary>
    private void Report()
    {
        foreach (var report in reports.GetConsumingEnumerable())
        {
            if (reports.IsAddingCompleted)
                return;
            try
            {
                report();
            }
            catch (Exception fault)
            {
                Engine.Log.Exception(fault);
            }
            Interlocked.Decrement(ref waiting);
        }
    }
}
