using Newtonsoft.Json.Linq;
using UaMenu.V2;

namespace Tests.Kit;

/// <summary>What a tester has tuned, from one run to the next.</summary>
public sealed class StoredValuesTest : EngineTest
{
    private static string File => DevContent.GetUaDataPath();

    private static DevContent Menu => DevContent.Instance;

    [Fact]
    public void Values_come_back_through_their_setters()
    {
        DevContent.IsSerializationEnabled = true;
        Menu.AddWidget(new ButtonModel { id = "button" });
        var color = Menu.AddWidget(new ColorModel { id = "color" })!;
        var place = Menu.AddWidget(new Vector3Model { id = "place" })!;
        var words = Menu.AddWidget(new InputModel { id = "words", Value = "2026-12-24T18:00:00" })!;
        color.Value = Color.Parse("4CD964");
        place.Value = new Vector3(1, 2, 3);
        Menu.SetActive(true);
        Menu.SetActive(false);
        Assert.Equal(["appVersion", "color", "place", "words"], JObject.Parse(System.IO.File.ReadAllText(File)).Properties().Select(static one => one.Name));

        (color.Value, place.Value, words.Value) = (Color.White, Vector3.Zero, "");
        int told = 0;
        color.onChange = _ => told++;
        Menu.LoadData();
        Menu.LoadData();
        Assert.Equal((Color.Parse("4CD964"), new Vector3(1, 2, 3), 1), (color.Value, place.Value, told));
        Assert.Equal("2026-12-24T18:00:00", words.Value);
    }

    [Theory]
    [InlineData("""{ "appVersion": "VERSION", "widget_1": { "Value": 0.5 } }""", 0.5f)]
    [InlineData("""{ "widget_1": { "Value": 0.5, "Unknown": 1 } }""", 0.5f)]
    [InlineData("""{ "appVersion": "0.0.1", "widget_1": { "Value": 0.5 } }""", 0)]
    [InlineData("""{ "widget_1": { "Value": "half" } }""", 0)]
    [InlineData("", 0)]
    public void Only_what_this_version_has_written_counts(string text, float expected)
    {
        Directory.CreateDirectory(Folder);
        System.IO.File.WriteAllText(File, text.Replace("VERSION", Application.Version, StringComparison.Ordinal));
        DevContent.IsSerializationEnabled = true;
        Assert.Equal(expected, Menu.AddWidget(new SliderModel { Label = "own" })!.Value);
    }

    [Fact]
    public void A_group_that_was_removed_leaves_its_names_to_the_next()
    {
        for (int i = 0; i < 2; i++)
        {
            Menu.AddWidget(new WidgetGroupModel { id = "group" })!.AddWidget(new SliderModel { id = "speed" });
            Menu.SaveData();
            Menu.RemoveWidgets("group");
        }
    }

    [Fact]
    public void A_file_survives_what_cannot_be_written()
    {
        Menu.AddWidget(new SliderModel { id = "one" });
        Menu.SaveData();
        string before = System.IO.File.ReadAllText(File);
        Menu.AddWidget(new SliderModel { id = "one" });
        Assert.ThrowsAny<Exception>(Menu.SaveData);
        Assert.Equal(before, System.IO.File.ReadAllText(File));

        System.IO.File.WriteAllText(File, "{ half");
        Menu.LoadUaData();
        Assert.Equal(["UA data is malformed"], TakeErrors());
        Assert.Equal("{ half", System.IO.File.ReadAllText(File));
    }
}
