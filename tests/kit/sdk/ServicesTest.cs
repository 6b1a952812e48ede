using Modules.Corvex.Ioc;
using Modules.General;

namespace Tests.Kit;

public sealed class ServicesTest : EngineTest
{
    [Fact]
    public void A_getter_asks_until_it_is_answered_and_keeps_the_first_answer()
    {
        Assert.Null(Services.StatisticsManager);
        var first = new StatisticsManager();
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>(first);
        Assert.Same(first, Services.StatisticsManager);
        Services.CreateServiceSingleton<IStatisticsManager, Stranger>(new Stranger());
        Assert.Same(first, Services.StatisticsManager);
    }

    [Fact]
    public void An_instance_of_another_class_registers_nothing()
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>((IStatisticsManager)new Stranger());
        Assert.Contains("Stranger is no StatisticsManager", Assert.Single(TakeErrors()));
        Assert.Null(Services.GetService<IStatisticsManager>());
        Assert.Contains("IStatisticsManager", Assert.Throws<InvalidOperationException>(Services.GetRequiredService<IStatisticsManager>).Message);
    }

    [Fact]
    public void A_thing_of_the_scene_is_a_service_once_it_is_applied()
    {
        var scheduler = new SceneObject("clock").Add<Scheduler>();
        var registration = Services.CreateEngineService<IScheduler, Scheduler>(scheduler);
        Assert.Null(Services.GetService<IScheduler>());
        registration.AsSingleton();
        Assert.Same(scheduler, Services.GetService<IScheduler>());
        Assert.Same(scheduler, Scheduler.Instance);
    }

    private sealed class Stranger : IStatisticsManager
    {
        public event Action<int>? OnCurrentLevelChanged { add { } remove { } }

        public bool IsVibrationEnabled { get; set; }
        public bool IsMusicEnabled { get; set; }
        public bool IsSoundEnabled { get; set; }
        public int CurrentLevelNumber { get; set; }
        public int CurrentKeysCount { get; set; }
        public int CurrentStarsCount { get; set; }
        public int SoftCurrency { get; set; }
        public string CountryCode { get; set; } = "";
        public bool IsLocatedInChina => false;
    }
}
