using Kvor.Services;
using Modules.General;
using Quellan.Level;
using Quellan.Pipes;
using Tests.Game.Levels;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game;

public sealed class SegmentTest : EngineTest
{
    private readonly PlanFixture content = new();

    protected override void CleanUp() => content.Dispose();

    [Theory]
    [InlineData("Water", "Water", true, false, LiquidType.Water)]
    [InlineData("Acid", "Water or Foam", false, false, LiquidType.Acid)]
    [InlineData("Water", "nothing", false, true, LiquidType.Water)]
    [InlineData("Petrol", "Fire or Petrol", true, false, LiquidType.Fire)]
    public void What_arrives_decides(string liquid, string wanted, bool isWon, bool isPlumberWet, LiquidType seen)
    {
        var segment = Begin($"pipes: {{ tap: {liquid} 4 20 > goal 4 -7 }}\nwants: {{ goal: {wanted} }}");
        int outcomes = 0;
        segment.OnComplete += () => outcomes++;
        Frames(60, 0.1);
        Assert.Equal((1, isWon, isPlumberWet, seen), (outcomes, segment.WasSegmentCompletedSuccessfully, segment.IsPlumberFail, segment.FinalLiquid));

        // Once more from the beginning, with people who know nothing of it.
        segment.ResetSegment();
        Assert.False(segment.WasSegmentCompletedSuccessfully || segment.IsPlumberFail);
        Frame();
        Assert.Equal(2, People(segment));
        Frames(60, 0.1);
        Assert.Equal((2, isWon), (outcomes, segment.WasSegmentCompletedSuccessfully));
        segment.DisposeSegment();
        Frame();
        Assert.Equal(0, People(segment));
    }

    [Fact]
    public void The_wrong_liquid_breaks_its_jar_and_no_other()
    {
        var segment = Begin(
            """
            room: none
            all: yes
            pipes: { tap: Acid -5 20 > tank1 -5 8, tap2: Acid 5 20 > tank2 5 8 }
            wants: { tank1: Water, tank2: Acid }
            """
        );
        Frames(60, 0.1);
        var jars = new List<Pump>();
        segment.GetBelow(jars);
        Assert.False(segment.WasSegmentCompletedSuccessfully);
        Assert.Equal([true, false], jars.Select(static jar => jar.GetBelow<LevelObjectDestructionHandler>()!.IsBroken));
        Assert.True(segment.CanApplyPlumberZoom);
    }

    [Fact]
    public void Whoever_has_his_is_glad_while_others_still_wait()
    {
        var segment = Begin(
            """
            all: yes
            pipes: { tap: Water 4 20 > joint 4 6, main: joint 4 6 > goal 4 -7, tap2: Water -4 20 > joint -4 6, second: joint -4 6 > goal2 -4 -7 }
            pins: { first: 4 6 right, last: -4 6 left }
            wants: { goal: Water, goal2: Water }
            """
        );
        bool isDecided = false;
        segment.OnComplete += () => isDecided = true;
        var client = segment.SegmentCharactersState!.CharacterSpawner.CharacterInfos.Find(static info => info.role == RoleInLevel.Girl).character!;
        var pins = new List<PinStickHandler>();
        segment.GetBelow(pins);
        Frames(40, 0.1);
        Assert.True(client.Does(CharactersState.Idle));
        pins[0].OnFingerTouch();
        Frames(20, 0.1);
        Assert.True(client.Does(CharactersState.StartLevelPet) && !isDecided);
        pins[1].OnFingerTouch();
        Frames(30, 0.1);
        Assert.True(client.Does(CharactersState.SuccessfulFinish) && isDecided);
    }

    [Fact]
    public void A_coin_that_a_last_drop_takes_after_the_win_is_paid_too()
    {
        const string Plan = "pipes: { tap: Water 4 20 > goal 4 -7 }\nwants: { goal: Water }\ncoins: [-6 12]";
        var segment = Begin(Plan);
        Frames(60, 0.1);
        segment.GetBelow<LevelCoin>()!.Collect();
        segment.DisposeSegment();
        Begin(Plan);
        ServicesHub.Instance.GameEventService.LevelEvents.FinishLevel(CommonEvents.LevelResult.Complete);
        Assert.Equal(5, LevelCollectiblesHandler.CollectedCoins);
    }

    /// <summary>And only to its own plan, not to those that are like it.</summary>
    [Fact]
    public void A_plan_invites_its_own_client()
    {
        const string Plan = "pipes: { tap: Water 4 20 > goal 4 -7 }\nwants: { goal: Water }";
        Assert.Equal("Redhead", Client($"client: Redhead\n{Plan}"));
        content.Write("Old", $"client: Redhead\nroom: Bathroom\npeople: -5 4\n{Plan}");
        Assert.Equal(Client(Plan), Client("like: Levels/Old"));

        string Client(string plan) => Begin(plan).SegmentCharactersState!.CharacterSpawner.CharacterInfos.Find(static info => info.role == RoleInLevel.Girl).sceneObject.Name;
    }

    /// <summary>Beside its owner, if nothing pours there.</summary>
    [Theory]
    [InlineData(4, -1.1f)]
    [InlineData(-1, -4.5f)]
    public void A_pet_is_glad_in_the_dry(float outlet, float place)
    {
        ServicesHub.Instance.PlayerDataService.Skins.Pet = PetType.Dragon;
        var segment = Begin($"pipes: {{ tap: Water {outlet} 20 > goal {outlet} -7 }}\nwants: {{ goal: Water }}\ncoins: [7 12, 7 9]");
        Frames(80, 0.1);
        Assert.Equal(place, segment.GetBelow<Pet>()!.Transform.Position.X, 0.1f);
    }

    [Fact]
    public void A_room_is_shown_once_in_a_life()
    {
        const string Plan = "pipes: { tap: Water 4 20 > goal 4 -7 }\nwants: { goal: Water }";
        var place = Begin(Plan).ZoomTargetPosition(out float? size);
        Assert.True(place is { Y: < -5 } && size is > 9 and < 18);
        Assert.True(size * Screen.Width / Screen.Height > 7, "The plumber, at -5, is cut off.");
        Assert.Null(Begin(Plan).ZoomTargetPosition(out _));
    }

    private LevelSegment Begin(string plan)
    {
        content.Write("Test", plan.StartsWith("like:", StringComparison.Ordinal) ? plan : plan.Contains("room:") ? $"people: 0\n{plan}" : $"room: Bathroom\npeople: -5 4\n{plan}");
        var segment = Assets.Load<SceneObject>("Levels/Test")!.Copy().Get<LevelSegment>()!;
        segment.Initialize();
        return segment;
    }

    private static int People(LevelSegment segment)
    {
        var people = new List<Character>();
        segment.GetBelow(people);
        return people.Count;
    }
}
