/// <summary>A note of level designers on a part of a segment. The game does nothing with it.</summary>
public sealed class LevelDesignRotationObject : Component
{
    [Authored] private bool isMirrorEnabled;

    public bool IsMirrorEnabled => isMirrorEnabled;
}
