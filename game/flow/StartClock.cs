using System.Globalization;
using Modules.General;

/// <summary>Times each step of the start, and tells them in one line of the log: whoever makes the start slower finds himself there.</summary>
internal sealed class StartClock
{
    /// <summary>Shorter ones are left out: they are many.</summary>
    private const double WorthTelling = 0.005;

    private readonly List<(string Name, double Seconds)> steps = [("title", Time.RealNow)];
    private double last = Time.RealNow;
    private string service = "";

    public StartClock()
    {
        var queue = InitializationQueue.Instance;
        queue.OnServicePreInit += Begin;
        queue.OnServicePostInit += End;
    }

    /// <summary>Everything since the last step was this one.</summary>
    public void Mark(string step)
    {
        double now = Time.RealNow;
        steps.Add((step, now - last));
        last = now;
    }

    public void Tell()
    {
        var queue = InitializationQueue.Instance;
        queue.OnServicePreInit -= Begin;
        queue.OnServicePostInit -= End;
        var told = steps.Where(static step => step.Seconds >= WorthTelling).Select(static step => string.Create(CultureInfo.InvariantCulture, $"{step.Name} {step.Seconds:0.00}"));
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Started after {Time.RealNow:0.00} s: {string.Join(", ", told)}"));
    }

    private void Begin(object next)
    {
        if (service.Length == 0)
            Mark("services made");
        service = next.GetType().Name;
    }

    private void End() => Mark(service);
}
