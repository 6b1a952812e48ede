namespace Modules.Builder;

/// <summary>One piece of a decoration. Its object's name is the key under which it is remembered: never change one.</summary>
public class DecorItem : Component
{
    private const float Waits = 0.6f;
    private const float Grows = 0.3f;

    /// <summary>All that is seen of it.</summary>
    [Authored] private Transform root;

    [Authored] private ParticleEffect[] showVfx = [];

    /// <summary>It shrinks, and can be tried out again meanwhile.</summary>
    private bool isLeaving;

    public string GetName => $"decor_{Owner.Name}";

    protected Transform Root => root;

    public void SetActive(bool value) => root.Owner.IsActive = value;

    public virtual void OpenPreview()
    {
        if (root.Owner.IsActive && !isLeaving)
            return;
        isLeaving = false;
        Tweens.Kill(this);
        root.LocalScale = root.LocalScale with { Y = 0 };
        new Sequence().Wait(Waits).Then(Appear).Then(root.ScaleYTo(1, Grows)).Tag(this).EndsWith(this);
    }

    public virtual void ClosePreview()
    {
        Tweens.Kill(this);
        Appear();
        isLeaving = true;
        root.ScaleYTo(0, Grows).Then(() => root.Owner.IsActive = false).Tag(this).EndsWith(this);
    }

    /// <summary>It was tried out and is the player's now.</summary>
    public virtual void OpenVFXPlay()
    {
        Tweens.Kill(this);
        isLeaving = false;
        // Whoever takes it while it still grows gets all of it.
        root.LocalScale = root.LocalScale with { Y = 1 };
        new Sequence().Wait(Waits).Then(Appear).Tag(this).EndsWith(this);
    }

    private void Appear()
    {
        root.Owner.IsActive = true;
        foreach (var effect in showVfx)
            effect.Play();
    }
}
