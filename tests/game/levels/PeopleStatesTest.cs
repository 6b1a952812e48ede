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
        states = new SegmentCharactersState(spawner);
    }

    [Fact]
    public void Everybody_waits_and_only_the_plumber_cares_for_hoses()
    {
        states.SetState(LevelStart, 0.5f, () => states.SetState(Idle, 2, null));
        Assert.Equal((true, true, false), (Does(plumber, LevelStart), Does(client, LevelStart), Does(guard, LevelStart)));
        Frames(8, 0.1);
        Assert.True(Does(plumber, Idle) && Does(client, Idle));
        states.SetState(HoseConnected, 2, null);
        Assert.True(Does(plumber, HoseConnected) && Does(client, Idle));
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
        Assert.True(Does(plumber, SuccessfulFinish) && Does(client, SuccessfulFinish));
        Assert.False(isLate);
    }

    private Character Spawn(RoleInLevel role, string who)
    {
        var place = new CharacterPlace { spawnPoint = new SceneObject(who).Transform };
        spawner.SpawnCharacter(role, Assets.Load<SceneObject>("Prefabs/Characters/" + who)!, place);
        return spawner.CharacterInfos[^1].character!;
    }

    private static bool Does(Character character, CharactersState state)
    {
        var data = character.StatesAnimData!.GetDataByState(state);
        return data.isRandomAnimations ? data.animTriggersRandom.Contains(character.LastState) : data.animTrigger == character.LastState;
    }
}
