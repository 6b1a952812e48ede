/*
 * Checks an asset that can be loaded both as its own class and as the SceneObject it writes.
 * Loading Row as a template calls TestRow.WriteTemplate, whose map is read like a template file
 * and refers to Lamp. A reload has to renew both answers, and faults in the written map are
 * reported against the settings file.
 */
namespace Tests;

/// <summary>Settings that are a template, too.</summary>
public sealed class TemplateAssetTest : EngineTest
{
    private readonly ContentFixture content = new();

    [Fact]
    public void The_same_file_answers_with_itself_and_with_what_it_writes()
    {
        content.Write("Lamp.yaml", "parameters: { power: 40 }\nTestBulbHolder: { power: $power }");
        content.Write("Row.yaml", "!TestRow { count: 2 }");
        Assert.Equal(2, Assets.Load<TestRow>("Row")!.Count);
        var template = Assets.Load<SceneObject>("Row")!;
        Assert.Equal([1, 2], template.Copy().Transform.Children.Select(static lamp => lamp.Get<TestBulbHolder>()!.Power));
        Assert.Same(template, Assets.Load<SceneObject>("Row"));
        Assert.Same(template.Get<TestBulbHolder>(), Assets.Load<TestBulbHolder>("Row"));

        content.Write("Row.yaml", "!TestRow { count: 3 }");
        Assets.Reload([Assets.Load<TestRow>("Row")!.File]);
        // The template was built from a count of 2, so it must be written anew after the reload.
        Assert.Equal(3, Assets.Load<SceneObject>("Row")!.Transform.ChildCount);
    }

    [Fact]
    public void Faults_are_told_once_with_the_line_of_the_author()
    {
        content.Write("Row.yaml", "!TestRow\n\ncount: 1");
        Assert.Null(Assets.Load<SceneObject>("Row"));
        Assert.Null(Assets.Load<SceneObject>("Row"));
        Assert.NotNull(Assets.Load<TestRow>("Row"));
        Assert.StartsWith("content/Row.yaml:3: There is no template 'Lamp'.", Assert.Single(TakeErrors()), StringComparison.Ordinal);
    }

    protected override void CleanUp() => content.Dispose();
}

internal sealed class TestBulbHolder : Component
{
    [field: Authored] public int Power { get; private set; }
}

internal sealed class TestRow : Asset, ITemplateAsset
{
    [field: Authored] public int Count { get; private set; }

    public string File => Path.Combine(ContentFolder.Root, "Row.yaml");

    /// <summary>
    /// Numbers run from 1 to Count and serve as name, power and x position; a count of 0 gives no
    /// children. The empty text adds a TestBulbHolder with its default values to the root.
    /// </summary>
    public ContentMap WriteTemplate()
    {
        var lamps = new ContentMap(3);
        for (int i = 1; i <= Count; i++)
            lamps[$"Lamp {i}"] = new ContentMap(3)
            {
                ["from"] = "Lamp",
                ["power"] = i,
                ["at"] = new System.Numerics.Vector2(i, 0),
            };
        return new ContentMap(1) { ["TestBulbHolder"] = "", ["children"] = lamps };
    }
}
