using Scenes;

namespace App;

/// <summary>The next step of a scene as a button over the picture; a step that only takes time shows what it waits for.</summary>
internal sealed class StepButton
{
    private readonly Label label;
    private readonly Button button;

    public StepButton(SceneRun scene)
    {
        CanvasRect place = null!;
        Overlay.Add("steps", canvas => place = (CanvasRect)Assets.Load<SceneObject>("Interface/Button")!.Copy(canvas).Transform);
        (place.AnchoredPosition, place.Size) = (new Vector2(0, 70 - Screen.Height / 2f), new Vector2(900, 110));
        (label, button) = (place.GetBelow<Label>()!, place.Get<Button>()!);
        label.Size = 52;
        button.Clicked += scene.GoOn;
    }

    public void Show(SceneRun scene)
    {
        // A scene that has told all it has may still be played.
        button.Owner.IsActive = scene.Step is not null;
        label.Text = scene.Step?.Name ?? "";
        button.IsInteractable = scene.IsWaitingForHand;
    }
}
