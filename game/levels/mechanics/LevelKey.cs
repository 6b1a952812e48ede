namespace Quellan.Level;

/// <summary>A key that lies in a segment. So far it only jumps up and is gone: nobody counts keys yet.</summary>
public sealed class LevelKey : Component
{
    private bool isCollected;

    public void Fly()
    {
        if (isCollected)
            return;
        isCollected = true;
        this.MoveBy(new Vector3(0, 3, -4), 0.35f, Ease.OutBack)
            .With(this.ScaleTo(Transform.LocalScale * 1.3f, 0.35f, Ease.OutBack))
            .Then(this.MoveBy(new Vector3(0, 30, 0), 0.6f, Ease.InCubic))
            .Then(() => Owner.IsActive = false)
            .EndsWith(this);
    }
}
