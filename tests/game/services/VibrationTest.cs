using Kvor.Services;
using Modules.General;

namespace Tests.Game;

public sealed class VibrationTest : EngineTest
{
    private static IVibrationService Vibration => ServicesHub.Instance.VibrationService;

    [Fact]
    public void It_lives_from_the_first_question_on_and_outlives_scenes()
    {
        _ = ServicesHub.Instance;
        Assert.Null(World.Find("VibrationPlayer"));
        Assert.Same(Vibration, Vibration);
        World.ChangeScene(static () => { });
        Frame();
        Vibration.PlayVibration(HapticType.Success);
        Assert.Equal(1, Haptics.Count(HapticType.Success));
        Assert.Single(World.Roots);
    }

    [Fact]
    public void Taps_keep_their_distance_on_two_clocks()
    {
        Tap(HapticType.LightImpact, HapticType.LightImpact);
        Assert.Equal(1, Haptics.Count(HapticType.LightImpact));
        Frame(0.03);
        Tap(HapticType.HeavyImpact);
        Assert.Equal(0, Haptics.Count(HapticType.HeavyImpact));

        // The gate for all opens on game time only.
        Time.Scale = 0;
        Frame(1);
        Tap(HapticType.HeavyImpact);
        Assert.Equal(0, Haptics.Count(HapticType.HeavyImpact));
        Time.Scale = 1;
        Frame(0.03);
        Tap(HapticType.HeavyImpact);
        Assert.Equal(1, Haptics.Count(HapticType.HeavyImpact));
    }

    [Fact]
    public void A_type_may_ask_for_longer_pauses()
    {
        Vibration.SetVibrationDelay(HapticType.Success, 1);
        Tap(HapticType.Success);
        Frame(0.5);
        Tap(HapticType.Success, HapticType.Failure);
        Assert.Equal((1, 1), (Haptics.Count(HapticType.Success), Haptics.Count(HapticType.Failure)));
        Vibration.ResetVibrationDelay(HapticType.Success);
        Frame(0.1);
        Tap(HapticType.Success);
        Assert.Equal(2, Haptics.Count(HapticType.Success));
    }

    [Fact]
    public void A_long_vibration_leaves_room_for_nothing_else()
    {
        Vibration.PlayVibration(HapticType.MediumImpact, 0.2f);
        Assert.Equal(HapticStrength.Medium, Haptics.Vibration);
        Frames(6, 0.03);
        Tap(HapticType.Success);
        Assert.Equal(0, Haptics.Count(HapticType.Success));
        Frame(0.03);
        Tap(HapticType.Success);
        Assert.Equal(1, Haptics.Count(HapticType.Success));
        Assert.Null(Haptics.Vibration);
        Assert.Equal(0.21f, Haptics.VibratedSeconds, 0.001f);
    }

    [Fact]
    public void The_players_switch_silences_the_hand()
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        Vibration.IsVibrationDisabled = true;
        Tap(HapticType.Success);
        Vibration.PlayVibration(HapticType.Success, 1);
        Vibration.IsVibrationDisabled = false;
        Tap(HapticType.Failure);
        Assert.Equal((0, 1), (Haptics.Count(HapticType.Success), Haptics.Count(HapticType.Failure)));
    }

    private static void Tap(params HapticType[] types)
    {
        foreach (var type in types)
            Vibration.PlayVibration(type);
    }
}
