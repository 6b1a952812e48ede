namespace Engine;

/// <summary>
/// Shows the one of several options that holds. A click opens the list of all, above everything else on its canvas; a press beside it closes it, and so does Escape.
/// </summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class Dropdown : Widget, IPointerClick
{
    private const float OpeningSeconds = 0.14f;

    /// <summary>Between the list and the edges of the canvas.</summary>
    private const float Margin = 40;

    /// <summary>Shows the chosen option.</summary>
    [Authored] private Label label;

    /// <summary>Is copied when the list opens. It is as wide at least and as high at most, and a scrolled content below it holds one row.</summary>
    [Authored] private CanvasRect list;

    [Authored] private string[] options = [];
    [Authored] private int value;

    private CanvasRect? cover;

    /// <summary>Comes after the value was stored, whoever set it.</summary>
    public event Action<int>? Changed;

    /// <summary>The number of the chosen option; any other, such as -1, chooses none.</summary>
    public int Value
    {
        get => value;
        set
        {
            if (value == this.value)
                return;
            this.value = value;
            Show();
            Changed.Raise(value, this);
        }
    }

    /// <summary>Others may take their place at any time; the chosen number stays.</summary>
    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = [.. value];
            Close();
            Show();
        }
    }

    public bool IsOpen => cover.Exists();

    public void Open()
    {
        if (IsOpen || !CanBeUsed || options.Length == 0)
            return;
        var canvas = Top();
        cover = CanvasRect.New("List", canvas);
        cover.Fill();
        // Behind the list, not around it: a press on a row is none beside it.
        var beside = CanvasRect.New("Beside", cover);
        beside.Fill();
        beside.Owner.Add<Image>().Color = Color.Clear;
        beside.Owner.Add<PointerTrigger>().Down += _ => Close();
        var shown = list.Copy(cover);
        shown.Owner.IsActive = true;
        Fill(shown);
        Place(shown, canvas);
        shown.LocalScale = new Vector3(1, 0.3f, 1);
        shown.ScaleYTo(1, OpeningSeconds, Ease.OutCubic).Unscaled();
        Keys.CatchEscape(this, Close);
    }

    public void Close()
    {
        if (cover.Exists())
            cover.Owner.Destroy();
        cover = null;
        Keys.ReleaseEscape(this);
    }

    void IPointerClick.PointerClick(PointerEvent pointer) => Open();

    protected internal override void Enabled() => Show();

    protected internal override void Disabled() => Close();

    private void Show() => label.Text = value >= 0 && value < options.Length ? options[value] : "";

    private void Fill(CanvasRect shown)
    {
        var view = shown.GetBelow<ScrollView>()!;
        // Its first row is the pattern of all.
        var pattern = view.Content.GetBelow<Button>(evenInactive: true)!;
        for (int i = 0; i < options.Length; i++)
        {
            int choice = i;
            var row = pattern.Copy(view.Content);
            row.Owner.IsActive = true;
            row.GetBelow<Label>()!.Text = options[i];
            if (row.GetBelow<Toggle>() is { } toggle)
                toggle.IsOn = i == value;
            row.Clicked += () => Choose(choice);
        }
    }

    /// <summary>Below the field, or above it where more room is.</summary>
    private void Place(CanvasRect shown, CanvasRect canvas)
    {
        var area = ((CanvasRect)Transform).Area;
        var low = canvas.PointToLocal(Transform.PointToWorld(new Vector3(area.Min, 0)));
        var high = canvas.PointToLocal(Transform.PointToWorld(new Vector3(area.Max, 0)));
        var view = shown.GetBelow<ScrollView>()!;
        shown.Width = Math.Max(shown.Width, high.X - low.X);
        view.Content.Get<Layout>()!.Rebuild();

        var (below, above) = (low.Y - canvas.Area.Min.Y - Margin, canvas.Area.Max.Y - Margin - high.Y);
        float frame = shown.Height - ((CanvasRect)view.Transform).Height;
        float height = Math.Min(shown.Height, view.Content.Height + frame);
        bool isBelow = height <= below || below >= above;
        shown.Height = Math.Min(height, isBelow ? below : above);
        if (shown.Height < view.Content.Height + frame)
        {
            // Where it goes on, the last row is cut in two: nobody would look below a whole one.
            float row = view.Content.Height / options.Length;
            shown.Height = frame + (MathF.Floor((shown.Height - frame) / row - 0.5f) + 0.5f) * row;
        }
        shown.Pivot = new Vector2(0.5f, isBelow ? 1 : 0);
        float side = Math.Max(0, canvas.Width / 2 - Margin / 2 - shown.Width / 2);
        shown.LocalPosition = new Vector3(Math.Clamp((low.X + high.X) / 2, canvas.Area.Center.X - side, canvas.Area.Center.X + side), isBelow ? low.Y : high.Y, 0);

        // What holds now stands in the middle.
        float room = view.Content.Height - (shown.Height - frame);
        view.Position = room <= 0 ? 1 : 1 - ((value + 0.5f) / options.Length * view.Content.Height - (shown.Height - frame) / 2) / room;
    }

    private void Choose(int choice)
    {
        Close();
        Value = choice;
    }

    /// <summary>The canvas around all others.</summary>
    private CanvasRect Top()
    {
        var canvas = Owner.GetAbove<Canvas>() ?? throw new InvalidOperationException($"{this} stands on no canvas.");
        while (canvas.Above is { } above)
            canvas = above;
        return (CanvasRect)canvas.Transform;
    }
}
