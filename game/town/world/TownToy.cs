using Kvor.Services;

namespace Kvor.Town;

/// <summary>Something in town that answers a finger. It can be touched wherever its model is.</summary>
public sealed class TownToy : Component
{
    /// <summary>The trigger of what it does when it is touched.</summary>
    [Authored] private string touched = "Trick";

    /// <summary>The trigger of what it does when the finger comes down, and now and then by itself.</summary>
    [Authored] private string stirred = "";

    [Service] private ISoundsService sounds;

    private Animator? animator;
    private bool isQuiet;

    public bool CanStir => stirred.Length > 0;

    /// <param name="isQuiet">Nobody has asked for it: it can be seen, and not be heard.</param>
    public void Touch(bool isQuiet = false)
    {
        this.isQuiet = isQuiet;
        // After a short tap both would be due at once, and the smaller one would end the other.
        animator?.ResetTrigger(stirred);
        animator?.SetTrigger(touched);
    }

    public void Stir()
    {
        if (CanStir)
            animator?.SetTrigger(stirred);
    }

    protected override void Created()
    {
        animator = Get<Animator>();
        var (low, high) = Measure();
        var body = Owner.Add<BoxCollider>();
        (body.Centre, body.Size) = ((low + high) / 2, high - low);
    }

    /// <summary>Called by clips.</summary>
    private void Sound(string key)
    {
        if (!isQuiet)
            sounds.Play(key);
    }

    /// <summary>The box round all that is seen of it now.</summary>
    private (Vector3 Low, Vector3 High) Measure()
    {
        var seen = new List<MeshRenderer>();
        GetBelow(seen);
        var toLocal = Transform.ToLocal;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var renderer in seen)
        {
            if (!renderer.Mesh.Exists())
                continue;
            var place = renderer.Transform.ToWorld * toLocal;
            var bounds = renderer.Mesh.Bounds;
            for (int corner = 0; corner < 8; corner++)
            {
                var point = Vector3.Transform(new Vector3(Side(0).X, Side(1).Y, Side(2).Z), place);
                (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));

                Vector3 Side(int axis) => (corner >> axis & 1) == 0 ? bounds.Low : bounds.High;
            }
        }
        return low.X > high.X ? default : (low, high);
    }
}
