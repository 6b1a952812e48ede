/// <summary>Shows how sand is dug.</summary>
public sealed class SandTutorial : FingerTutorial
{
    /// <param name="startPoint">In the world, as the end.</param>
    public bool TryPlayTutorial(Vector3 startPoint, Vector3 endPoint) =>
        TryPlay(TutorialCalculator.ToCanvas(startPoint), TutorialCalculator.ToCanvas(endPoint), "drag to dig");
}
