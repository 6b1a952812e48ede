namespace Scenes;

/// <summary>Images, texts and widgets.</summary>
public sealed class InterfaceScenes : SceneBook
{
    /// <summary>Type in every size and use, Latin and Cyrillic.</summary>
    public IEnumerable<SceneStep> TextStyles()
    {
        var sheet = Sheet();
        Text(sheet, "LEVEL 12", 0, 830, 128);
        Text(sheet, "ИГРАТЬ", 0, 660, 104);
        Text(sheet, "DRAG\nTO CONNECT", 0, 470, 92);
        Text(sheet, "Съешь ещё этих мягких булок", 0, 300, 60);
        Text(sheet, "SKINS  CITY  CHESTS  PRIZES  НАГРАДЫ", 0, 220, 34);
        var counter = Text(sheet, "0", 0, 110, 130);

        Picture(sheet, new Plate(Color.Parse("#FFF1DC"), 90, 18, 10, gloss: false), 0, -420, 920, 780);
        var words = Text(sheet, "Tap ACCEPT to get better experience in the game. Нажми, чтобы вода дошла до насоса.", 0, -300, 56);
        (words.Wraps, words.LineStep, words.Color) = (true, 1.36f, Color.Parse("#5A3FA0"));
        ((CanvasRect)words.Transform).Size = new Vector2(790, 400);
        var fitting = Text(sheet, "A text that is far too long is set smaller until it fits", 0, -700, 90);
        (fitting.Shrinks, fitting.Color) = (true, Color.Parse("#7C5CE6"));
        ((CanvasRect)fitting.Transform).Size = new Vector2(790, 120);

        for (int i = 0; i <= 25; i++)
        {
            counter.Text = $"+{i * 10}";
            yield return Watch("it counts", 0.02f);
        }
    }

    private static CanvasRect Sheet()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -100);
        (camera.OrthographicSize, camera.Backdrop) = (Screen.Height / 2f, Backdrop.Gradient);
        (camera.BackColor, camera.BottomColor) = (Color.Parse("#A99BEA"), Color.Parse("#8E7FD6"));
        var canvas = CanvasRect.New("canvas");
        canvas.Owner.Add<Canvas>();
        return canvas;
    }

    private static Image Picture(CanvasRect sheet, Sprite sprite, float x, float y, float width, float height)
    {
        var place = CanvasRect.New("picture", sheet);
        (place.AnchoredPosition, place.Size) = (new Vector2(x, y), new Vector2(width, height));
        var image = place.Owner.Add<Image>();
        image.Sprite = sprite;
        return image;
    }

    private static Label Text(CanvasRect sheet, string text, float x, float y, float size)
    {
        var place = CanvasRect.New(text, sheet);
        place.AnchoredPosition = new Vector2(x, y);
        var label = place.Owner.Add<Label>();
        (label.Text, label.Size) = (text, size);
        return label;
    }
}
