/// <summary>Shows how sand is dug.</summary>
public sealed class SandTutorial : FingerTutorial
{
    protected override float WordSize => 90;

    protected override float FadeIn => 0.4f;

    protected override float Pause => 0.5f;

    /// <param name="startPoint">In the world, as the end.</param>
    public bool TryPlayTutorial(Vector3 startPoint, Vector3 endPoint) =>
        TryPlay(() => (TutorialCalculator.ToCanvas(startPoint), TutorialCalculator.ToCanvas(endPoint)), "drag to dig");
}
