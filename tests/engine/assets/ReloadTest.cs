/*
 * Rewrites content files under loaded assets and checks what a reload does to the asset objects,
 * their dependents and live copies. Tests that check who was told subscribe told.Add to
 * Assets.Reloaded, so the list records names in the order of the reports. Change leaves the
 * discovery to Assets.Watch and runs frames until a report comes, while Reload hands the path to
 * Assets.Reload itself.
 */
namespace Tests;

public sealed class ReloadTest : EngineTest
{
    private readonly ContentFixture content = new();
    private readonly List<string> told = [];

    [Fact]
    public void A_changed_file_reaches_everybody_who_holds_its_asset()
    {
        content.Write("Texts/hello.txt", "hello");
        content.Write("Lamp.yaml", "name: Lamp");
        var text = Assets.Load<TextAsset>("Texts/hello")!;
        Assert.NotNull(Assets.Load<SceneObject>("Lamp"));
        Assets.Reloaded += told.Add;
        Assets.Watch();

        Change("Texts/hello.txt", "good morning");
        Assert.Equal("good morning", text.Text);
        Assert.Same(text, Assets.Load<TextAsset>("Texts/hello"));

        Change("Lamp.yaml", "children: { Bulb: {} }");
        Assert.Equal(1, Assets.Load<SceneObject>("Lamp")!.Transform.ChildCount);
        Assert.Equal(["Texts/hello", "Lamp"], told);
    }

    [Fact]
    public void What_is_made_of_a_file_changes_with_it_and_what_lives_stays()
    {
        content.Write("Bulb.yaml", "!TestBulb { power: 40 }");
        content.Write("Lamp.yaml", "TestLamp: { bulb: Bulb }");
        content.Write("Room.yaml", "children: { Lamp: { from: Lamp } }");
        content.Write("Garden.yaml", "at: [1, 2]");
        // Garden depends on none of the other files and serves as the control; lit belongs to a
        // live copy, not to the template.
        var (garden, lit) = (Assets.Load("Garden"), Assets.Load<SceneObject>("Room")!.Copy().GetBelow<TestLamp>()!);
        Assets.Reloaded += told.Add;

        Reload("Bulb.yaml", "!TestBulb { power: 60 }");
        // The report follows the chain of use: Lamp names Bulb and Room stands on Lamp, while
        // Garden stays out.
        Assert.Equal(["Bulb", "Lamp", "Room"], told);
        Assert.Equal(60, lit.Bulb.Power);

        // The template of Room is rebuilt with the lamp at 5, but the copy made earlier keeps its
        // own place at 0.
        Reload("Lamp.yaml", "{ at: [5, 0], TestLamp: { bulb: Bulb } }");
        Assert.Equal(5, Assets.Load<SceneObject>("Room")!.Transform.Child(0).LocalPosition.X);
        Assert.Equal(0, lit.Transform.LocalPosition.X);
        Assert.Same(garden, Assets.Load("Garden"));
    }

    [Fact]
    public void A_family_changes_with_its_file_and_so_does_what_is_made_of_a_member()
    {
        content.Write("[TestFruit].yaml", "name: $TestFruit");
        content.Write("Basket.yaml", "children: { Fruit: { from: Plum } }");
        Assert.NotNull(Assets.Load("Basket"));
        Assert.NotNull(Assets.Load("Apple"));
        Assets.Reloaded += told.Add;
        Assets.Reload([Path.Combine(ContentFolder.Root, "[TestFruit].yaml")]);
        // Pear is missing because nothing loaded it, whereas Plum came in through Basket. Sorting
        // keeps the order of the reports out of the test.
        Assert.Equal(["Apple", "Basket", "Plum"], told.Order());
    }

    [Fact]
    public void What_missed_a_file_loads_when_it_comes()
    {
        content.Write("Tower.yaml", "children: { Bell: { from: Bell } }");
        Assert.Null(Assets.Load("Tower"));
        Assert.Single(TakeErrors());
        // The earlier failure must not stick to Tower, although Bell was never loaded before this
        // reload.
        Reload("Bell.yaml", "at: [0, 9]");
        Assert.NotNull(Assets.Load("Tower"));
    }

    [Fact]
    public void The_windows_half_belongs_to_one_edition_of_one_picture()
    {
        var device = new Device();
        var picture = new Texture(1, 1) { OnDevice = device };
        Assert.Null(Assets.Copy(picture).OnDevice);

        // Become disposes the old device half and drops it, takes over the size of the new picture
        // and raises Version from 0 to 1.
        picture.Become(new Texture(2, 2));
        Assert.True(device.IsGone);
        Assert.Null(picture.OnDevice);
        Assert.Equal((2, 1), (picture.Width, picture.Version));
    }

    [Fact]
    public void A_broken_file_leaves_the_asset_as_it_was()
    {
        content.Write("Lamp.yaml", "children: { Bulb: {} }");
        var lamp = Assets.Load<SceneObject>("Lamp");
        // The misspelt key is what breaks the file.
        content.Write("Lamp.yaml", "childen: { Bulb: {} }");
        Assets.Reload([ContentFolder.Find("Lamp")[0].FullPath]);
        Assert.Same(lamp, Assets.Load<SceneObject>("Lamp"));
        Assert.Contains("Lamp.yaml", Assert.Single(TakeErrors()));
    }

    protected override void CleanUp() => content.Dispose();

    /// <summary>
    /// The file is written first because the lookup by bare name takes the first match and fails if
    /// there is none.
    /// </summary>
    private void Reload(string file, string text)
    {
        content.Write(file, text);
        Assets.Reload([ContentFolder.Find(Path.GetFileNameWithoutExtension(file))[0].FullPath]);
    }

    /// <summary>
    /// Needs Assets.Watch and the told subscription beforehand. The count is taken before writing,
    /// so that an early report is not missed.
    /// </summary>
    private void Change(string file, string text)
    {
        int before = told.Count;
        content.Write(file, text);
        FramesUntil(() => told.Count > before);
    }

    private sealed class Device : IDisposable
    {
        public bool IsGone { get; private set; }

        public void Dispose() => IsGone = true;
    }

    private sealed class TestBulb : Asset
    {
        [field: Authored] public float Power { get; set; }
    }

    private sealed class TestLamp : Component
    {
        [field: Authored] public TestBulb Bulb { get; set; }
    }
}

internal enum TestFruit
{
    None,
    Apple,
    Pear,
    Plum,
}
