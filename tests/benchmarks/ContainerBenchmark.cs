using Microsoft.Extensions.DependencyInjection;
using Modules.Corvex.Ioc;

namespace Benchmarks;

/// <summary>The kit's container beside the platform's, whose time is the budget.</summary>
internal static class ContainerBenchmark
{
    private sealed class Settings;

    private sealed class Visit;

    private sealed class Note;

    private sealed class Letter(Settings settings)
    {
        public Settings Settings => settings;
    }

    public static void Run()
    {
        using var ours = new ServiceContainer();
        ours.AddSingletonService<Settings, Settings>();
        ours.AddScopedService<Visit, Visit>();
        ours.AddTransientService<Note, Note>();
        ours.AddTransientService<Letter, Letter>();
        using var ourScope = ours.CreateScope();

        var services = new ServiceCollection();
        services.AddSingleton<Settings>();
        services.AddScoped<Visit>();
        services.AddTransient<Note>();
        services.AddTransient<Letter>();
        using var platform = services.BuildServiceProvider();
        using var platformScope = platform.CreateScope();

        Compare<Settings>("singleton", ours, platform);
        Compare<Visit>("scoped", ourScope, platformScope.ServiceProvider);
        Compare<Note>("transient", ours, platform);
        Compare<Letter>("transient with a dependency", ours, platform);
    }

    private static void Compare<T>(string what, IServiceProvider ours, IServiceProvider platform)
    {
        var type = typeof(T);
        double[] times = Measure.Nanoseconds(3_000_000, () => ours.GetService(type), () => platform.GetService(type));
        Measure.Print(what, times[0], times[1], "ns");
    }
}
