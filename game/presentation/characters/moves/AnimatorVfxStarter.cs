/// <summary>Lets a clip start an effect: it switches <see cref="isReady"/> on.</summary>
public sealed class AnimatorVfxStarter : Component
{
    [Authored] private SceneObject vfxTemplate;
    [Authored] private bool isReady;

    private ParticleEffect? vfx;

    protected override void Created() => vfx = vfxTemplate.Copy(Transform).GetBelow<ParticleEffect>();

    protected override void Update()
    {
        if (!isReady)
            return;
        isReady = false;
        vfx?.Play();
    }
}
