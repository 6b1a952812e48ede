/// <summary>Frames the segment, breathes with each connected hose, and closes in on what matters.</summary>
public sealed class CameraTweener : Component
{
    /// <summary>The size that the scene was made for. The menu asks for it.</summary>
    public void SetBaseValues() { }
}
