namespace Engine;

/// <summary>One of a dialog's answers.</summary>
/// <param name="IsMain">The one that the game hopes for is green.</param>
public sealed record DialogAnswer(string Text, Action? Chosen = null, bool IsMain = false);

/// <summary>
/// A question that stands above everything else and takes the whole screen until it is answered. It needs nothing of the game's own interface:
/// <c>Dialog.Ask("IMPORTANT", "Do you agree?", new("NO"), new("YES", Start, IsMain: true));</c>
/// </summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class Dialog : Component
{
    private const string Template = "Interface/Dialog";

    /// <summary>Only its own camera sees this layer, so that it can stand over any scene.</summary>
    private const int OwnLayer = 31;

    private const int MostAnswers = 3;

    /// <summary>In which ground and panel come or leave.</summary>
    private const float Seconds = 0.2f;

    /// <summary>The last one that was asked.</summary>
    private static Dialog? last;

    [Authored] private Camera eye;
    [Authored] private Image veil;
    [Authored] private CanvasRect panel;
    [Authored] private Label title;
    [Authored] private Label message;

    /// <summary>Holds the answers side by side.</summary>
    [Authored] private CanvasRect row;

    [Authored] private Button answer;
    [Authored] private Button mainAnswer;

    /// <summary>Height of the panel beside the message's.</summary>
    [Authored] private float frame = 420;

    /// <summary>Size of the type when the panel would be too high otherwise.</summary>
    [Authored] private float longTextSize = 40;

    [Authored] private float mostHeight = 1000;

    /// <summary>The one that Enter gives.</summary>
    private Button? preferred;

    /// <summary>Asks, and closes when an answer is chosen. The answer's action runs at once, while the dialog still leaves.</summary>
    /// <param name="answers">From left to right, three at most. Without any the dialog stays until <see cref="Close"/>.</param>
    public static Dialog Ask(string title, string message, params ReadOnlySpan<DialogAnswer> answers)
    {
        if (answers.Length > MostAnswers)
            throw new ArgumentException($"A dialog has room for {MostAnswers} answers, not for {answers.Length}.");
        var template = Assets.Load<Dialog>(Template) ?? throw new InvalidOperationException($"'{title}' cannot be asked: there is no dialog '{Template}' in {ContentFolder.Root}.");
        var dialog = template.Copy();
        dialog.Owner.SurviveSceneChanges();
        dialog.Fill(title, message, answers);
        dialog.Open();
        return dialog;
    }

    /// <summary>A question hides the picture, or is just leaving: what changes now behind it needs no cover of its own.</summary>
    public static bool IsAnyThere => last.Exists();

    /// <summary>A tap beside the panel, or Escape, closes it without an answer, and Enter gives the main one.</summary>
    public bool CanBeLeft { get; set; }

    public bool IsClosing { get; private set; }

    public void Close()
    {
        if (IsClosing)
            return;
        IsClosing = true;
        Ground.SlideYTo(Ground.Height, Seconds, Ease.InCubic).Unscaled();
        panel.SlideYTo(Screen.Height, Seconds, Ease.InCubic).Unscaled().OnComplete(() => Owner.Destroy());
    }

    protected internal override void Created() => veil.Owner.Add<PointerTrigger>().Click += _ => Leave();

    protected internal override void Update()
    {
        if (Keys.WasPressed(Key.Escape))
            Leave();
        else if (CanBeLeft && preferred is not null && Keys.WasPressed(Key.Enter))
            Pointer.Press(preferred);
    }

    private CanvasRect Ground => (CanvasRect)veil.Transform;

    private void Leave()
    {
        if (CanBeLeft)
            Close();
    }

    private void Fill(string heading, string text, ReadOnlySpan<DialogAnswer> answers)
    {
        // All titles are in capitals, also those that others write.
        (title.Text, message.Text) = (heading.ToUpperInvariant(), text);
        if (message.TextSize.Y + frame > mostHeight)
            message.Size = longTextSize;
        panel.Height = message.TextSize.Y + frame;
        foreach (var choice in answers)
        {
            var button = (choice.IsMain ? mainAnswer : answer).Copy(row);
            button.Owner.IsActive = true;
            button.GetBelow<Label>()!.Text = choice.Text;
            button.Clicked += () => Choose(choice);
            if (choice.IsMain)
                preferred = button;
        }
        Owner.SetLayerBelow(OwnLayer);
        eye.LayerMask = 1 << OwnLayer;
    }

    private void Choose(DialogAnswer choice)
    {
        if (IsClosing)
            return;
        // First, so that a question which follows finds it leaving.
        Close();
        choice.Chosen.Raise(this);
    }

    private void Open()
    {
        panel.LocalScale = new Vector3(0.6f);
        panel.ScaleTo(1, 0.3f, Ease.OutBack).Unscaled();
        if (last is { IsClosing: true } before && before.Exists())
        {
            // One question leads to the next: only the panels change, before a ground that stays.
            eye.Depth = before.eye.Depth - 1;
            before.veil.Owner.IsActive = false;
        }
        else
        {
            float y = Ground.AnchoredPosition.Y;
            Ground.AnchoredPosition = Ground.AnchoredPosition with { Y = y + Ground.Height };
            Ground.SlideYTo(y, Seconds, Ease.OutCubic).Unscaled();
        }
        last = this;
    }
}
