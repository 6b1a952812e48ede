using Modules.Sound;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game;

public sealed class ResultScenesTest : EngineTest
{
    private LevelSegmentBase segment = null!;

    private SegmentCharactersState State => segment.SegmentCharactersState!;

    private CharacterSpawner Spawner => State.CharacterSpawner;

    private Character Plumber => Spawner.CharacterInfos.Find(static info => info.role == RoleInLevel.Plumber).character!;

    private Character Client => Spawner.CharacterInfos.Find(static info => info.role == RoleInLevel.Girl).character!;

    private Texture? Dirt => DirtOn(Client);

    [Theory]
    [InlineData(LiquidType.Fire, CharactersState.FireOnFinish, 0)]
    [InlineData(LiquidType.Acid, CharactersState.AcidOnFinish, 0.7)]
    [InlineData(LiquidType.Waste, CharactersState.Disgust, 0.7)]
    [InlineData(LiquidType.Petrol, CharactersState.FireOnFinish, 0.7)]
    [InlineData(LiquidType.Money, CharactersState.FireOnFinish, 0.7)]
    public void The_wrong_liquid_is_felt_when_it_has_come_down(LiquidType liquid, CharactersState expected, double fall)
    {
        var scene = InBathroom();
        scene.UnsuccessfulFinish(liquid, segment.GirlCharacterPlace);
        if (fall > 0)
        {
            Frame(fall - 0.1);
            Assert.False(Client.Does(expected));
            Frame(0.2);
        }
        Assert.True(Client.Does(expected) && Plumber.Does(expected));
        Assert.NotNull(Find($"VFX_Final_{liquid}"));
        Assert.Null(Find("VFX_Final_Bubbles"));
    }

    [Fact]
    public void A_success_foams()
    {
        InBathroom().SuccessfulFinish(LiquidType.Water, segment.GirlCharacterPlace);
        Assert.True(Client.Does(CharactersState.SuccessfulFinish));
        var foam = segment.GetBelow<FoamController>()!;
        Frame(0.9);
        Assert.False(foam.IsShowerActivated);
        Frame(0.2);
        Assert.True(foam.IsShowerActivated);
        Assert.NotNull(Find("VFX_Final_Bubbles"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_goes_on_at_once_leaves_the_foam_behind(bool isLeft)
    {
        var manager = Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();
        InBathroom().SuccessfulFinish(LiquidType.Water, segment.GirlCharacterPlace);
        Frames(20, 0.1);
        if (isLeft)
            segment.Owner.Destroy();
        Frames(10, 0.1);
        var sources = new List<AudioSource>();
        World.All(sources);
        Assert.Equal(!isLeft, sources.Exists(source => source.Clip == manager.Catalogue["foam"].LoadReferencedClip()));
    }

    [Fact]
    public void A_shower_for_the_plumber_leaves_its_mark_on_him()
    {
        InBathroom().UnsuccessfulFinish(LiquidType.None, segment.PlumberCharacterPlace);
        Assert.True(Plumber.Does(CharactersState.UnsuccessfullFinish));
        Frame(0.8);
        Frame();
        Assert.NotNull(Plumber.GetBelow<Worn>());
        Assert.Null(Client.GetBelow<Worn>());
        Assert.NotNull(Find("VFX_Final_Bubbles"));
    }

    [Fact]
    public void Goo_takes_her_place_and_the_next_attempt_brings_her_back()
    {
        var scene = InBathroom();
        scene.UnsuccessfulFinish(LiquidType.Acid, segment.GirlCharacterPlace);
        Frame(0.8);
        Frames(90);
        Assert.Contains(Spawner.CharacterInfos, static info => info.role == RoleInLevel.Goo);
        Assert.False(Client.Owner.IsActive);
        Restart(scene);
        Assert.True(Client.Owner.IsActiveInHierarchy);
        Assert.DoesNotContain(Spawner.CharacterInfos, static info => info.role == RoleInLevel.Goo);
    }

    [Fact]
    public void Everything_washes_off()
    {
        var scene = InBathroom();
        scene.UnsuccessfulFinish(LiquidType.Waste, segment.GirlCharacterPlace);
        Frame(0.8);
        Assert.NotNull(Dirt);
        Restart(scene);
        Assert.Null(Dirt);
    }

    [Fact]
    public void A_scene_that_is_left_early_plays_nothing_more()
    {
        var scene = InBathroom();
        scene.UnsuccessfulFinish(LiquidType.Waste, segment.GirlCharacterPlace);
        scene.Dispose();
        Frame(1);
        Assert.False(Client.Does(CharactersState.Disgust));
        Assert.Null(Find("VFX_Final_Waste"));
        Assert.Null(Find("VFX_Final_Bubbles"));
    }

    [Theory]
    [InlineData(true, CharactersState.SuccessfulFinish)]
    [InlineData(false, CharactersState.FireOnFinish)]
    public void On_his_plank_the_plumber_is_alone_and_hears_of_it_later(bool isSuccess, CharactersState expected)
    {
        var scene = Begin("Scenes/Plank", () => new RoomlessLevelController(segment.Stage));
        Assert.Single(Spawner.CharacterInfos);
        if (isSuccess)
            scene.SuccessfulFinish(LiquidType.Acid, segment.GirlCharacterPlace);
        else
            scene.UnsuccessfulFinish(LiquidType.None, segment.PlumberCharacterPlace);
        Frame(DataHub.Instance.Levels.SegmentResultDelay - 0.1);
        Assert.False(Plumber.Does(expected));
        Frame(0.2);
        Assert.True(Plumber.Does(expected));
    }

    [Theory]
    [InlineData(LiquidType.Water, CharactersState.SuccessfulFinish, "VFX_Finish_Smoke_Kitchen", false)]
    [InlineData(LiquidType.Acid, CharactersState.AcidOnFinish, "VFX_Finish_Flame_Kitchen", true)]
    [InlineData(LiquidType.Waste, CharactersState.UnsuccessfullFinish, "VFX_Finish_Flame_Kitchen", true)]
    public void In_a_kitchen_all_depends_on_the_liquid(LiquidType liquid, CharactersState expected, string effect, bool burns)
    {
        var scene = Begin("Scenes/Kitchen", () => new FireLevelController(segment.Stage));
        // Even where something else was wanted.
        scene.UnsuccessfulFinish(liquid, segment.GirlCharacterPlace);
        Assert.True(Plumber.Does(expected));
        Frame(0.2);
        Assert.NotNull(Find(effect));
        Assert.Equal(burns, Find("VFX_Final_Fire") is not null);
        scene.Dispose();
        Frame();
        Assert.True(Find(effect) is null && Find("VFX_Final_Fire") is null);
    }

    [Theory]
    [InlineData(true, CharactersState.SuccessfulFinish, AnimTrigger.Security_Lose_Panic)]
    [InlineData(false, CharactersState.UnsuccessfullFinish, AnimTrigger.Security_Idle_Sleeping)]
    public void A_guard_sleeps_until_something_comes_down(bool isSuccess, CharactersState expected, AnimTrigger guardDoes)
    {
        var scene = Begin("Scenes/Bank", () => new ThiefLevelController(segment.Stage));
        var (guard, robber) = (Spawner.CharacterInfos[0].character!, Spawner.CharacterInfos[1].character!);
        State.SetState(CharactersState.HosePickUp, 0, null);
        Assert.Equal(AnimTrigger.Security_Idle_Sleeping, guard.LastState);
        Assert.True(guard.GetBelow<ParticleEffect>()!.IsPlaying);
        if (isSuccess)
            scene.SuccessfulFinish(LiquidType.Money, segment.GirlCharacterPlace);
        else
            scene.UnsuccessfulFinish(LiquidType.Water, segment.GirlCharacterPlace);
        Assert.Equal(guardDoes, guard.LastState);
        Assert.True(robber.Does(expected));
        Assert.False(Find("Cloud")?.IsActive ?? false);
        Restart(scene);
        Assert.True(Find("Cloud")!.IsActive);
    }

    [Fact]
    public void A_pig_gets_what_comes_out_of_its_hose_and_the_next_attempt_begins_dry()
    {
        var scene = Begin("Scenes/Farm", () => new PigLevelController(segment.Stage, segment.ThirdCharacterPlace));
        var (farmer, pig) = (Spawner.CharacterInfos[1].character!, Spawner.CharacterInfos[2].character!);
        scene.UnsuccessfulFinish(LiquidType.Water, segment.GirlCharacterPlace);
        Frame(0.8);
        Frame();
        Assert.True(farmer.Does(CharactersState.UnsuccessfullFinish) && pig.Does(CharactersState.UnsuccessfullFinish));
        Assert.True(pig.GetBelow<Worn>() is not null && farmer.GetBelow<Worn>() is null);
        Assert.NotNull(Find("VFX_Hose_Water"));
        Restart(scene);
        Assert.Null(Find("VFX_Hose_Water"));
        // What hits the plumber does not come out of the hose.
        scene.UnsuccessfulFinish(LiquidType.None, segment.PlumberCharacterPlace);
        Assert.Null(Find("VFX_Hose_Water"));
    }

    [Fact]
    public void A_machine_rolls_below_the_outlet_that_pours_and_back()
    {
        var room = Assets.Load<LevelSegment>("Levels/Lab2/anything-goes")!.Copy();
        var machine = room.GetBelow<HurriesBelow>()!.Transform;
        float home = machine.Position.X;
        foreach (var outlet in room.FinalConnectorsList.Keys)
        {
            outlet.IsPouring = true;
            Frames(30);
            Assert.Equal(outlet.Transform.Position.X, machine.Position.X, 1e-3f);
            outlet.IsPouring = false;
        }
        Frames(30);
        Assert.Equal(home, machine.Position.X, 1e-3f);
    }

    [Fact]
    public void A_machine_that_has_blown_up_is_another_one_in_the_next_attempt()
    {
        var scene = Begin("Scenes/Lab", () => new LaboratoryLevelController(segment.Stage));
        var place = segment.GetBelow<SpeciallLevelFlipItem>()!.Transform;
        scene.UnsuccessfulFinish(LiquidType.Water, segment.GirlCharacterPlace);
        Assert.True(Find("Whole") is null && Find("Broken") is not null);
        Assert.NotNull(Find("VFX_Finish_Flame_TeslaConverter"));
        Restart(scene);
        Assert.Equal(1, place.ChildCount);
        scene.SuccessfulFinish(LiquidType.Acid, segment.GirlCharacterPlace);
        Assert.True(Find("Whole") is not null && Find("Broken") is null);
        Assert.True(place.GetBelow<Animator>()!.GetBool("IsActive"));
        Assert.NotNull(Find("VFX_Lightning_Tesla"));
    }

    [Theory]
    [InlineData(LiquidType.Fire, "VFX_Finish_Flame_BBQ", "Golden")]
    [InlineData(LiquidType.Foam, "VFX_Finish_Foam_BBQ", "Cold")]
    [InlineData(LiquidType.Money, null, "Cold")]
    public void A_hen_is_done_when_fire_comes(LiquidType liquid, string? effect, string hen)
    {
        var scene = Begin("Scenes/BBQ", () => new BbqLevelController(segment.Stage));
        if (liquid == LiquidType.Fire)
            scene.SuccessfulFinish(liquid, segment.GirlCharacterPlace);
        else
            scene.UnsuccessfulFinish(liquid, segment.GirlCharacterPlace);
        Frames(60, 0.02);
        Assert.NotNull(Find(hen));
        Assert.True(effect is null || Find(effect) is not null);
        Restart(scene);
        Assert.True(Find("Cold") is not null && (effect is null || Find(effect) is null));
    }

    /// <summary>Each liquid bursts out of it in its own way, and what hits the plumber leaves it alone.</summary>
    [Theory]
    [InlineData(LiquidType.Fire, "Flames")]
    [InlineData(LiquidType.Foam, "Flakes")]
    [InlineData(LiquidType.None, null)]
    public void A_wrong_liquid_breaks_a_car_and_the_next_attempt_brings_a_whole_one(LiquidType liquid, string? picture)
    {
        var scene = Begin("Scenes/Gas", () => new GasLevelController(segment.Stage));
        scene.UnsuccessfulFinish(liquid, segment.GirlCharacterPlace);
        Frames(60, 0.02);
        bool isBroken = picture is not null;
        Assert.Equal(
            (isBroken, isBroken, isBroken),
            (Find("Front wheel") is null, Find("Loose wheel") is not null, DirtOn(Spawner.CharacterInfos[1].character!) is not null)
        );
        Assert.Equal(picture, Find("VFX_Finish_Flame_Car")?.Transform.Children[^1].Children[0].Name);
        Restart(scene);
        Assert.True(Find("Front wheel") is not null && Find("Loose wheel") is null && Find("VFX_Finish_Flame_Car") is null);
        Assert.Null(DirtOn(Spawner.CharacterInfos[1].character!));
    }

    /// <summary>Whoever changes between two rooms hears all jokes of both.</summary>
    [Fact]
    public void Each_room_tells_its_own_jokes_by_turns()
    {
        var (bathroom, farm) = (Room("Bathroom"), Room("Farm"));
        Assert.Equal(["Rejoices", "Wallows", "Loses the duck", "Shakes himself", "Rejoices"], new[] { bathroom, farm, bathroom, farm, bathroom }.Select(Tell));

        static RoomProps Room(string name) => Assets.Load<SceneObject>($"Prefabs/Rooms/{name}")!.Copy().GetBelow<RoomProps>()!;

        string Tell(RoomProps room)
        {
            room.React(RoomProps.Success);
            Frame();
            return room.Get<Animator>()!.State;
        }
    }

    private static Texture? DirtOn(Character client) => client.GetBelow<Renderer>()!.SharedMaterial!.Properties.GetTexture(Shader.Property("_MainTex"));

    private BaseLevelController InBathroom() => Begin("Scenes/Bathroom", () => new PlumberLevelController(segment.Stage));

    private BaseLevelController Begin(string stage, Func<BaseLevelController> direct)
    {
        segment = Assets.Load<SceneObject>(stage)!.Copy().Get<LevelSegmentBase>()!;
        segment.InitCharacters();
        var scene = direct();
        Open(scene);
        return scene;
    }

    private void Restart(BaseLevelController scene)
    {
        scene.Dispose();
        State.Dispose();
        Spawner.Dispose();
        Frame();
        Open(scene);
    }

    private void Open(BaseLevelController scene)
    {
        scene.CreateCharacters(segment.PlumberCharacterPlace, segment.GirlCharacterPlace);
        scene.StartLevel();
        Frame();
    }

    private SceneObject? Find(string name)
    {
        var all = new List<Transform>();
        segment.GetBelow(all);
        return all.Find(place => place.Name == name)?.Owner;
    }
}
