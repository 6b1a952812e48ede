using Modules.General;

namespace Tests.Kit;

public sealed class SerializationTest : EngineTest
{
    [Fact]
    public void A_map_is_built_of_two_lists_or_written_as_one()
    {
        Assert.Equal(["a", "b"], new SerializableDictionary<string, int>(["a", "b", "c"], [1, 2]).Keys);
        Assert.Equal(2, new SerializableDictionary<string, int>(["a", "a"], [1, 2])["a"]);

        using var content = new ContentFixture();
        content.Write("MapSettings.yaml", "!MapSettings { screens: { Menu: 3, Shop: 4 }, popups: { keysList: [RateUs], valuesList: [5] } }");
        var settings = Assets.Load<MapSettings>()!;
        Assert.Equal((3, 4, 5, 9), (settings.Screens["Menu"], settings.Screens["Shop"], settings.Popups["RateUs"], settings.Popups["None", 9]));
        // What the game adds is not saved with the settings.
        settings.Screens.Add("Result", 6);
        settings.Screens.AfterLoading();
        Assert.False(settings.Screens.ContainsKey("Result"));
    }

    [Fact]
    public void A_value_holds_only_its_own_kind()
    {
        var value = new SerializedValue(new Vector3(1, 2, 3), "place");
        Assert.Equal(new Vector3(1, 2, 3), value.Value);
        Assert.Throws<InvalidCastException>(() => value.Value = new Vector2(1, 2));
        Assert.Equal(SerializedType.Integer, new SerializedValue(typeof(Enum), "choice").parameterType);
        Assert.Throws<KeyNotFoundException>(() => new SerializedValue(DayOfWeek.Friday, "choice"));
    }

    [Fact]
    public void An_object_is_kept_as_its_text_and_its_class()
    {
        var kept = new JSONSerializedValue { Value = new RewardedVideoPlacementSettings { reward = 5 } };
        ((RewardedVideoPlacementSettings)kept.Value).reward = 7;
        kept.BeforeSaving();
        kept.AfterLoading();
        Assert.Equal(7, ((RewardedVideoPlacementSettings)kept.Value).reward);
    }

    [Fact]
    public void Differences_in_marked_fields_are_recorded_and_applied()
    {
        var differences = SerializeUtility.DiffFields(new Derived(), new Derived { Shared = 5, Plain = 6, Passing = 7 }, typeof(ButtonAttribute));
        var difference = Assert.Single(differences);
        Assert.Equal((nameof(Base.Shared), "5"), (difference.field, difference.jsonValue));

        var target = new Derived();
        difference.ApplyValue(target);
        Assert.Equal(5, target.Shared);
        new SerializedField { field = nameof(Base.Shared), jsonValue = "\"many\"" }.ApplyValue(target);
        Assert.Equal(5, target.Shared);
        new SerializedField { field = nameof(Base.Passing), jsonValue = "8" }.ApplyValue(target);
        Assert.Equal(8, target.Passing);
        Assert.Empty(SerializeUtility.FindFields(target));
    }

    public sealed class MapSettings : Asset
    {
        [field: Authored] public SerializableDictionary<string, int> Screens { get; private set; }
        [field: Authored] public SerializableDictionary<string, int> Popups { get; private set; }
    }

    private class Base
    {
        [Button]
        public int Shared = 3;

        [Button, NonSerialized]
        public int Passing;

        public int Plain;
    }

    private sealed class Derived : Base;
}
