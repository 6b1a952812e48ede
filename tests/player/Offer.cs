using Modules.Advertising;
using Modules.UiKit;
using Scenes;

namespace Playing;

/// <summary>A button that can be pressed now: it reacts, and nothing covers it.</summary>
internal sealed record Offer(Component Button, string Place, string Name)
{
    /// <summary>Films stand over everything, and have one way out.</summary>
    public bool IsInFilm => Place == AdvertisingEditorCanvas.Template.Instance.Owner.Name;

    /// <summary>They are there as long as a level runs, and nobody wants them who can win.</summary>
    public bool GivesUp => $"{this}" is "Ingame: Restart" or "Ingame: Home";

    public override string ToString() => $"{Place}: {Name}";

    public static List<Offer> FindAll()
    {
        var buttons = new List<Button>();
        World.All(buttons);
        var offers = buttons.FindAll(static one => one.CanBeUsed && Hand.Reaches(one)).ConvertAll(static one => new Offer(one, PlaceOf(one), NameOf(one)));
        var switches = new List<Toggle>();
        World.All(switches);
        var tabs = switches.FindAll(static one => one is { CanBeUsed: true, IsOn: false } && Hand.Reaches(one));
        offers.AddRange(tabs.ConvertAll(static one => new Offer(one, PlaceOf(one), $"Tab {one.Owner.Name}")));
        var things = new List<GalleryItem>();
        World.All(things);
        offers.AddRange(things.FindAll(static one => one.IsAvailable && Hand.Reaches(one)).ConvertAll(static one => new Offer(one, PlaceOf(one), "Thing")));
        return offers;
    }

    private static string PlaceOf(Component button) =>
        button.GetAbove<UiScreen>()?.ItemType?.ScreenType
        ?? button.GetAbove<UiPopup>()?.ItemType?.PopupType
        ?? (button.GetAbove<Dialog>() is not null ? "Dialog" : RootOf(button.Transform).Owner.Name);

    private static Transform RootOf(Transform at) => at.Parent is { } above ? RootOf(above) : at;

    /// <summary>Its words, where they do not change with what it sells.</summary>
    private static string NameOf(Component button) =>
        button.GetBelow<Label>()?.Text is { Length: > 1 } words && !words.Any(char.IsDigit) ? words.ReplaceLineEndings(" ") : button.Owner.Name;
}
