using Quellan.Data;

namespace Tests.Game.Characters;

/// <summary>People on stage: who is there, where they look, what covers them.</summary>
public sealed class PeopleTest : EngineTest
{
    private readonly CharacterSpawner spawner = new();

    [Theory]
    [InlineData(SpawnSide.Left, -1)]
    [InlineData(SpawnSide.Right, 1)]
    public void The_face_looks_at_the_viewer_whatever_the_body_does(SpawnSide side, float width)
    {
        var plumber = Spawn(RoleInLevel.Plumber, "Plumber", side);
        Assert.Equal(new Vector3(width, 1, 1), plumber.Transform.LocalScale);
        Assert.Equal(new Vector3(-1, 1, 1), plumber.HeadRoot.LocalScale);

        plumber.HeadRoot.Parent!.LocalAngles = new Vector3(20, 70, 30);
        Frame();
        Assert.Equal(-1, plumber.HeadRoot.Forward.Z, 3);
        Assert.Equal(1, plumber.HeadRoot.Up.Y, 3);
    }

    [Fact]
    public void A_spawner_knows_who_came_and_clears_the_stage()
    {
        Spawn(RoleInLevel.Plumber, "Plumber");
        Spawn(RoleInLevel.Pig, "Cook");
        spawner.SpawnCharacter(RoleInLevel.Chef, new SceneObject("pot"), Place(SpawnSide.Left));
        Assert.Equal(["Plumber", "Cook", null], spawner.CharacterInfos.Select(static info => info.character?.Name));
        // Robber, farmer and pig share a number.
        Assert.Equal("Cook", spawner.CharacterInfos.Find(static info => info.role == RoleInLevel.Farmer).character!.Name);

        var things = spawner.CharacterInfos.ConvertAll(static info => info.sceneObject);
        spawner.Dispose();
        spawner.Dispose();
        Frame();
        Assert.Empty(spawner.CharacterInfos);
        Assert.All(things, static thing => Assert.False(thing.Exists()));
    }

    [Fact]
    public void Goo_hides_her_whom_it_has_covered_and_keeps_her_hat()
    {
        var plumber = Spawn(RoleInLevel.Plumber, "Plumber");
        var bather = Spawn(RoleInLevel.Girl, "Bather");
        spawner.SpawnCharacter(RoleInLevel.Goo, DataHub.Instance.Characters.GetGooTemplate()!, Place(SpawnSide.Left));
        Frames(13, 0.1);
        Assert.True(bather.Owner.IsActive);
        Frames(2, 0.1);
        Assert.False(bather.Owner.IsActive);
        Assert.All(bather.Worn, hat => Assert.True(hat.IsWithin(spawner.CharacterInfos[^1].sceneObject.Transform)));
        Assert.True(plumber.Owner.IsActive);
    }

    [Fact]
    public void A_hat_comes_late_and_settles()
    {
        var head = new SceneObject("head").Transform;
        var hat = new SceneObject("hat", head).Add<Loose>().Transform;
        Frames(2);
        head.Position = new Vector3(1, 0, 0);
        Frame();
        Assert.NotEqual(Quaternion.Identity, hat.LocalRotation);
        Frames(200);
        Assert.Equal(Quaternion.Identity, hat.LocalRotation);

        // Put elsewhere, it is there at once.
        head.Position = new Vector3(30, 0, 0);
        Frame();
        Assert.Equal(Quaternion.Identity, hat.LocalRotation);
    }

    [Fact]
    public void Ten_people_cost_no_memory()
    {
        _ = new SceneObject("camera").Add<Camera>();
        for (int i = 0; i < 10; i++)
            Spawn(RoleInLevel.Plumber, i % 2 == 0 ? "Plumber" : "Granny").SetCharacterAnim(AnimTrigger.Plumber_Victory_00);
        Frames(60);
        Assert.Equal(0, BytesInHundredFrames());
    }

    private Character Spawn(RoleInLevel role, string who, SpawnSide side = SpawnSide.Right)
    {
        spawner.SpawnCharacter(role, Assets.Load<SceneObject>("Prefabs/Characters/" + who)!, Place(side));
        return spawner.CharacterInfos[^1].character!;
    }

    private static CharacterPlace Place(SpawnSide side) => new() { spawnPoint = new SceneObject("place").Transform, lookSide = side };
}
