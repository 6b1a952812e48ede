using Kvor.Services;
using Modules.Sound;
using Quellan.Data;
using static CharactersState;

namespace Tests.Game;

public sealed class PeopleStatesTest : EngineTest
{
    private readonly CharacterSpawner spawner = new();
    private readonly SegmentCharactersState states;
    private readonly Character plumber;
    private readonly Character client;
    private readonly Character guard;

    public PeopleStatesTest()
    {
        plumber = Spawn(RoleInLevel.Plumber, "Plumber");
        client = Spawn(RoleInLevel.Girl, "Bather");
        guard = Spawn(RoleInLevel.Security, "Cook");
        states = new SegmentCharactersState(spawner, ServicesHub.Instance.Sounds);
    }

    [Fact]
    public void Everybody_waits_and_only_the_plumber_cares_for_hoses()
    {
        states.SetState(LevelStart, 0.5f, () => states.SetState(Idle, 2, null));
        Assert.Equal((true, true, false), (plumber.Does(LevelStart), client.Does(LevelStart), guard.Does(LevelStart)));
        Frames(8, 0.1);
        Assert.True(plumber.Does(Idle) && client.Does(Idle));
        states.SetState(HoseConnected, 2, null);
        Assert.True(plumber.Does(HoseConnected) && client.Does(Idle));
    }

    /// <summary>The guard sleeps at the bank. Whoever chooses him as plumber wants one who is awake.</summary>
    [Fact]
    public void Every_plumber_cares_for_his_hoses()
    {
        foreach (var skin in Enum.GetValues<PlumberSkinType>().Except([PlumberSkinType.None]))
        {
            var data = DataHub.Instance.Characters.GetCharacterTemplateByType(skin)!.StatesAnimData!;
            foreach (var state in (CharactersState[])[HosePickUp, HoseInHands, HoseConnected, FireOnHead, WaterOnHead, AcidOnHead])
                data.GetDataByState(state);
            Assert.True(TakeErrors() is [], $"{skin} does not know what to do.");
        }
    }

    [Fact]
    public void A_drop_on_his_cap_startles_him_only_while_he_waits()
    {
        states.SetState(Idle, 2, null);
        states.Startle(RoleInLevel.Plumber, WaterOnHead);
        Assert.True(plumber.Does(WaterOnHead) && client.Does(Idle));
        Frames(25, 0.1);
        Assert.True(plumber.Does(Idle));

        states.SetState(SuccessfulFinish, 2, null);
        states.Startle(RoleInLevel.Plumber, WaterOnHead);
        Assert.True(plumber.Does(SuccessfulFinish));
    }

    [Fact]
    public void Whoever_has_won_stays_glad()
    {
        bool isLate = false;
        states.SetState(LevelStart, 1, () => isLate = true);
        states.SetState(SuccessfulFinish, 2, null);
        states.SetState(Idle, 2, null);
        states.SetState(UnsuccessfullFinish, 2, null);
        Frames(20, 0.1);
        Assert.True(plumber.Does(SuccessfulFinish) && client.Does(SuccessfulFinish));
        Assert.False(isLate);
    }

    [Fact]
    public void Whoever_waits_mumbles_until_it_is_over()
    {
        Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();
        states.SetState(Idle, 2, null);
        Assert.Equal(0, VoicesWithin(3.8));
        // The plumber takes a hose, and she goes on.
        states.SetState(HoseInHands, 2, null);
        Assert.Equal((1, 1), (VoicesWithin(4), VoicesWithin(4)));
        states.SetState(Disgust, 2, null);
        Frames(80, 0.1);
        Assert.Equal(0, VoicesWithin(10));
    }

    /// <summary>How many begin to sound.</summary>
    private static int VoicesWithin(double seconds)
    {
        var sources = new List<AudioSource>();
        World.All(sources);
        var heard = sources.ToHashSet();
        int before = heard.Count;
        for (double passed = 0; passed < seconds; passed += 0.1)
        {
            Frame(0.1);
            World.All(sources);
            heard.UnionWith(sources);
        }
        return heard.Count - before;
    }

    private Character Spawn(RoleInLevel role, string who)
    {
        var place = new CharacterPlace { spawnPoint = new SceneObject(who).Transform };
        spawner.SpawnCharacter(role, Assets.Load<SceneObject>("Prefabs/Characters/" + who)!, place);
        return spawner.CharacterInfos[^1].character!;
    }
}
