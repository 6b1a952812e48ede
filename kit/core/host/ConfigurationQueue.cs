namespace Modules.Corvex.Hosting;

/// <summary>Steps that configure something, one after another. A step that fails ends it; those behind it wait for the next time.</summary>
public sealed class ConfigurationQueue<T>
{
    private readonly Queue<Func<T, Task>> steps = [];

    public void Add(Func<T, Task> step) => steps.Enqueue(step);

    public void Add(Action<T> step) =>
        Add(config =>
        {
            step(config);
            return Task.CompletedTask;
        });

    public async Task Process(T config)
    {
        while (steps.TryDequeue(out var step))
            await step(config);
    }
}
