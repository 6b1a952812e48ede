namespace Modules.Builder;

/// <summary>Clouds over a place that is still shut. They make way when it opens.</summary>
public class BuilderCloudsOfWarVfx : Component
{
    private const int MostParticles = 30;

    private static readonly int part = Animator.Parameter("Part");

    [Authored] private SceneObject? vfx;

    /// <summary>Seconds until all are gone.</summary>
    [Authored] private float stopTime;

    private string locationId = "";
    private BuilderEvents builderEvents = null!;

    protected override void Created()
    {
        locationId = Get<LocationController>()?.LocationId ?? throw new InvalidOperationException($"{this} covers no place: it belongs beside a {nameof(LocationController)}.");
        builderEvents = BuilderService.Service!.Events;
        builderEvents.LocationVisualUnlockStarted += Leave;
    }

    protected override void Enabled()
    {
        if (vfx.Exists())
            vfx.IsActive = !BuilderService.Service!.UnlockService.IsLocationUnlocked(locationId);
    }

    protected override void Destroyed() => builderEvents.LocationVisualUnlockStarted -= Leave;

    protected virtual void Leave(string unlockedLocationId)
    {
        if (unlockedLocationId != locationId)
            return;
        builderEvents.LocationVisualUnlockStarted -= Leave;
        if (vfx.Exists())
            this.Run(Disperse(vfx));
    }

    /// <summary>Clouds of particles live no longer than the rest of the time allows; clouds that are models have a movement for it.</summary>
    private IEnumerator<Wait> Disperse(SceneObject clouds)
    {
        clouds.Get<Animator>()?.SetTrigger(part);
        var effects = new List<ParticleEffect>();
        clouds.GetBelow(effects);
        foreach (var effect in effects)
            effect.Stop(withChildren: false);
        var particles = new Particle[MostParticles];
        float elapsed = 0;
        while (elapsed < stopTime)
        {
            foreach (var effect in effects)
                Shorten(effect, particles, elapsed / stopTime);
            elapsed += Time.Frame;
            yield return Wait.Frame;
        }
        clouds.Destroy();
    }

    private void Shorten(ParticleEffect effect, Particle[] buffer, float passed)
    {
        var live = buffer.AsSpan(0, effect.Read(buffer));
        foreach (ref var particle in live)
            particle.Remaining = float.Lerp(particle.Remaining, particle.Remaining / particle.StartLife * stopTime, passed);
        effect.Write(live);
    }
}
