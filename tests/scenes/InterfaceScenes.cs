namespace Scenes;

/// <summary>Interface: images, texts and widgets.</summary>
public sealed class InterfaceScenes : SceneBook
{
    /// <summary>Texts in every size and style, Latin and Cyrillic.</summary>
    public IEnumerable<SceneStep> TextStyles()
    {
        var sheet = Sheet.New();
        Text(sheet, "LEVEL 12", 0, 830, 128);
        Text(sheet, "ИГРАТЬ", 0, 660, 104);
        Text(sheet, "DRAG\nTO CONNECT", 0, 470, 92);
        Text(sheet, "Съешь ещё этих мягких булок", 0, 300, 60);
        Text(sheet, "SKINS  CITY  CHESTS  PRIZES  НАГРАДЫ", 0, 220, 34);
        var counter = Text(sheet, "0", 0, 110, 130, "Gold");

        Sheet.Picture(sheet, new Plate(Color.Parse("#FFF1DC"), 90, 18, 10, gloss: false), new Vector2(0, -420), new Vector2(920, 780));
        var words = Text(sheet, "Tap ACCEPT to get better experience in the game. Нажми, чтобы вода дошла до насоса.", 0, -300, 56, "Plain");
        (words.Wraps, words.LineStep, words.Color) = (true, 1.36f, Color.Parse("#5A3FA0"));
        ((CanvasRect)words.Transform).Size = new Vector2(790, 400);
        var fitting = Text(sheet, "A text that is far too long is set smaller until it fits", 0, -700, 90, "Plain");
        (fitting.Shrinks, fitting.Color) = (true, Color.Parse("#7C5CE6"));
        ((CanvasRect)fitting.Transform).Size = new Vector2(790, 120);

        for (int i = 0; i <= 25; i++)
        {
            counter.Text = $"+{i * 10}";
            yield return Watch("it counts", 0.02f);
        }
    }

    /// <summary>Everything that can be pressed, switched, dragged and scrolled. A hand shows it once; then it is yours.</summary>
    public IEnumerable<SceneStep> Widgets()
    {
        Sheet.Eye();
        var sheet = Assets.Load<SceneObject>("Scenes/Widgets")!.Copy().Transform;
        Dialog? question = null;
        string answer = "";
        Find<Button>("Ask").Clicked += () =>
            question = Dialog.Ask(
                "IMPORTANT",
                "By choosing ACCEPT, I agree with the Terms of Use and Privacy Policy.",
                new("DENY", () => answer = "no"),
                new("ACCEPT", () => answer = "yes", IsMain: true)
            );

        var music = sheet.GetBelow<Toggle>()!;
        yield return Do("switch the music on", () =>
        {
            if (!music.IsOn)
                Hand.Click(music);
        });
        yield return Until("the music is on", () => music.IsOn);

        var pets = Find<Toggle>("Two");
        yield return Do("choose the pets", () => Hand.Click(pets));
        yield return Until("the pets are chosen, the hats are not", () => pets.IsOn && !Find<Toggle>("One").IsOn);

        var bar = sheet.GetBelow<Slider>()!;
        yield return Do("drag the bar", () => Hand.Drag(bar, new Vector2(170, 0)));
        yield return Until("it follows", () => bar.Value > 0.75f);

        var name = sheet.GetBelow<TextField>()!;
        yield return Do("begin to write", () => Hand.Click(name));
        yield return Until("the line waits", () => name.IsEdited);
        foreach (char letter in "Анна B")
            yield return Do(letter.ToString(), () => Keys.ReportTyped(letter));
        yield return Do("that was one too many", () => Keys.Report(Key.Backspace));
        yield return Do("done", () => Keys.Report(Key.Enter));
        yield return Until("the name stands there", () => !name.IsEdited && name.Text == "Анна ");

        var days = sheet.GetBelow<Dropdown>()!;
        yield return Do("open the list", () => Hand.Click(days));
        yield return Watch("it unfolds", 0.3f);
        yield return Do("choose Wednesday", () => Hand.Click(Hand.FindButton("Wednesday")!));
        yield return Until("it is Wednesday", () => days.Value == 2 && !days.IsOpen);

        var colors = sheet.GetBelow<ColorPicker>()!;
        yield return Do("choose a hue", () => Hand.Drag(World.Find("Hue")!.Get<Slider>()!, new Vector2(110, 0)));
        yield return Do("mix it with white", () => Hand.Drag(colors, new Vector2(-150, 110)));
        yield return Until("it is a pale blue", () => colors.Color is { B: > 0.85f, R: < 0.75f });

        var list = sheet.GetBelow<ScrollView>()!;
        yield return Do("throw the list up", () => Hand.Drag(list, new Vector2(0, 180)));
        yield return Until("it coasts to its end", () => list.Position == 0);

        yield return Do("ask", () => Hand.Click(Find<Button>("Ask")));
        yield return Watch("the question comes", 0.6f);
        yield return Do("a click beside it does nothing", () => Hand.Click(music));
        yield return Do("accept", () => Hand.Click(Find<Button>("Main answer")));
        yield return Until("it leaves", () => answer == "yes" && !question.Exists());
        yield return Check("the music is still on", () => music.IsOn);
    }

    private static T Find<T>(string name)
        where T : class => World.Find(name)!.Get<T>()!;

    /// <summary>A figure looks over a panel: models stand among images at their own order.</summary>
    public IEnumerable<SceneStep> ModelAmongImages()
    {
        Sheet.Eye();
        Camera.Main!.ToyScale = 88;
        Assets.Load<SceneObject>("Scenes/RateUs")!.Copy();
        var parts = new List<Renderer>();
        World.Find("Plumber")!.GetBelow(parts);
        foreach (var part in parts)
            part.SortingOrder = 1;
        yield return Watch("a moment", 0.5f);
    }

    private static Label Text(CanvasRect sheet, string text, float x, float y, float size, string? style = null)
    {
        var label = Sheet.Text(sheet, text, new Vector2(x, y), size);
        if (style is not null)
            label.SharedMaterial = Assets.Load<Material>($"Interface/Text/{style}");
        return label;
    }
}
