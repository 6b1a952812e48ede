using Modules.General;

namespace Modules.Analytics;

/// <summary>Keeps calls until the statistics are up, if need be until another run.</summary>
internal sealed class UnsentCalls<T>(string key)
    where T : CachedCall
{
    private readonly List<T> calls = [.. (CustomPrefs.GetObjectValue<List<T?>>(key) ?? []).OfType<T>()];

    public void Add(T call)
    {
        calls.Add(call);
        CustomPrefs.SetObjectValue(key, calls);
    }

    /// <summary>Delivers what waits, in its order, once somebody takes it. Answers who does.</summary>
    public IAnalyticsProcessor? Replay()
    {
        var processor = Services.AnalyticsProcessor;
        if (processor is null || calls.Count == 0)
            return processor;
        T[] waiting = [.. calls];
        // Before the delivery: what fails there must not come again at each event.
        calls.Clear();
        Preferences.Delete(key);
        foreach (var call in waiting)
            call.Deliver(processor);
        return processor;
    }
}
