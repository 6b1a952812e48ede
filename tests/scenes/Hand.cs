using Modules.Advertising;

namespace Scenes;

/// <summary>Uses an interface as a player does. Each movement is over within one frame, so that a real mouse does not get in its way.</summary>
public static class Hand
{
    private const int Steps = 8;

    /// <summary>Presses a thing in its middle and releases it.</summary>
    public static void Click(Component thing) => Drag(thing, Vector2.Zero);

    /// <summary>Presses a thing in its middle, moves by so many pixels, and lets go.</summary>
    public static void Drag(Component thing, Vector2 way)
    {
        var start = MiddleOf(thing);
        Pointer.Report(start, true);
        for (int i = 1; i <= Steps && way != Vector2.Zero; i++)
            Pointer.Report(start + way * i / Steps, true);
        Pointer.Report(start + way, false);
    }

    /// <summary>Presses a thing in its middle, and keeps it pressed.</summary>
    public static void Hold(Component thing) => Pointer.Report(MiddleOf(thing), true);

    public static void LetGo() => Pointer.Report(Pointer.Position, false);

    /// <summary>Whether a press in its middle meets the thing itself, and nothing that covers it.</summary>
    public static bool Reaches(Component thing)
    {
        for (var at = Canvases.Find(MiddleOf(thing))?.Transform; at is not null; at = at.Parent)
            if (at == thing.Transform || at.Owner.Get<IPointerClick>() is not null)
                return at == thing.Transform;
        return false;
    }

    private static Vector2 MiddleOf(Component thing)
    {
        var middle = ((CanvasRect)thing.Transform).Area.Center;
        return EyeOn(thing).WorldToScreen(thing.Transform.PointToWorld(new Vector3(middle, 0))).Flat;
    }

    /// <summary>A canvas in another one is seen by that one's camera.</summary>
    private static Camera EyeOn(Component thing)
    {
        for (var canvas = thing.GetAbove<Canvas>(); canvas is not null; canvas = canvas.Transform.Parent?.GetAbove<Canvas>())
            if (canvas.Camera is { } eye)
                return eye;
        return Camera.Main!;
    }

    /// <summary>Waits until the game offers a button with this name or word, and presses it.</summary>
    public static IEnumerable<SceneStep> GoOn(string word)
    {
        yield return new SceneStep($"\"{word}\" can be pressed", Until: () => FindButton(word) is not null, Seconds: 14);
        yield return new SceneStep(word, Act: () => Click(FindButton(word)!));
        yield return new SceneStep("the fade comes and goes", Seconds: 1.3f);
    }

    /// <summary>Looks on while a film runs down, and closes it: it has earned what it promised.</summary>
    public static IEnumerable<SceneStep> SeeFilm()
    {
        yield return new SceneStep("a film comes", Until: static () => FilmClose is not null, Seconds: 5);
        yield return new SceneStep("it runs down", Seconds: 5.4f);
        yield return new SceneStep("close it", Act: CloseFilm);
    }

    public static void CloseFilm() => Click(FilmClose!);

    private static Button? FilmClose
    {
        get
        {
            var all = new List<Button>();
            AdvertisingEditorCanvas.Template.Instance.GetBelow(all);
            return all.Find(static one => one.Owner.Name == "Close");
        }
    }

    /// <param name="evenOutOfReach">Also where something lies over it, or a list has to be scrolled first.</param>
    public static Button? FindButton(string word, bool evenOutOfReach = false) =>
        FindButton(one => (one.Owner.Name == word || one.GetBelow<Label>()?.Text == word) && (evenOutOfReach || Reaches(one)));

    /// <summary>Any that costs a film.</summary>
    public static Button? FindFilmButton() =>
        FindButton(one =>
        {
            var signs = new List<Image>();
            one.GetBelow(signs);
            return signs.Exists(sign => sign.Owner.Name == "Film" && sign.GetAbove<Button>() == one) && Reaches(one);
        });

    private static Button? FindButton(Func<Button, bool> isMeant)
    {
        var all = new List<Button>();
        World.All(all);
        return all.Find(one => one is { CanBeUsed: true, IsTooNew: false, Transform.LocalScale.X: > 0.95f } && isMeant(one));
    }
}
