/*
 * Checks that a watched file changes its loaded asset in place, and that a file with a fault
 * leaves the old asset standing with one error. Change drives the first test: it writes a file and
 * runs frames until Assets.Reloaded has added a name to told.
 */
namespace Tests;

public sealed class ReloadTests : EngineTest
{
    private readonly ContentFixture content = new();
    private readonly List<string> told = [];

    [Fact]
    public void AChangedFileReachesEverybodyWhoHoldsItsAsset()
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
    public void ABrokenFileLeavesTheAssetAsItWas()
    {
        content.Write("Lamp.yaml", "children: { Bulb: {} }");
        var lamp = Assets.Load<SceneObject>("Lamp");
        // The unknown key makes the reload fail, so the earlier object must still be the answer.
        content.Write("Lamp.yaml", "childen: { Bulb: {} }");
        Assets.Reload([ContentFolder.Find("Lamp")[0].FullPath]);
        Assert.Same(lamp, Assets.Load<SceneObject>("Lamp"));
        Assert.Contains("Lamp.yaml", Assert.Single(TakeErrors()));
    }

    protected override void CleanUp() => content.Dispose();

    private void Change(string file, string text)
    {
        int before = told.Count;
        content.Write(file, text);
        // Each round of the wait runs a frame before it looks at told. After 5000 milliseconds
        // without a report the test fails and names the file, instead of hanging.
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    Frame();
                    return told.Count > before;
                },
                5000
            ),
            $"Nobody noticed that {file} has changed."
        );
    }
}
