using Kvor.Services;

namespace Quellan.Pipes;

/// <summary>Stands on the model of a hose end or socket: makes it pulse while the two could join, and paints it.</summary>
public sealed class HoseConnectorTweener : Component
{
    [Service] private IAssetServices assets;

    private static readonly int falloffPower = Shader.Property("_FalloffPower");
    private static readonly int outlineRange = Shader.Property("_OutlineRange");

    /// <summary>Beside the socket, and in front of it.</summary>
    private static readonly Vector3 starPlace = new(-1, 0, -5);

    private readonly List<ParticleEffect> stars = [];
    private readonly PropertySet propertyBlock = new();
    private SceneObject? starEffect;
    private Renderer? myRenderer;
    private Tween? sequence;
    private bool isCalling;

    public event Action? OnMaterialSet;

    /// <summary>"You could plug in here." Softer than what follows when that end comes near.</summary>
    public void StartCalling()
    {
        isCalling = true;
        sequence.Kill();
        sequence = this.ScaleTo(1.1f, 0.35f, Ease.InOutSine).Loops(kind: LoopKind.ThereAndBack).EndsWith(this);
    }

    public void StopCalling()
    {
        isCalling = false;
        sequence.Kill();
        sequence = this.ScaleTo(1, 0.15f, Ease.OutSine).EndsWith(this);
    }

    /// <summary>"These two want to join."</summary>
    public void StartBlinkEffect()
    {
        ShowStars();
        sequence.Kill();
        Transform.LocalScale = Vector3.One;
        sequence = Pulse.Start(this, Transform, Vector3.One, 1.2f, SetTintEffect);
    }

    public void StopBlinkEffect()
    {
        if (isCalling)
            StartCalling();
        else
            Pulse.Fade(sequence);
        foreach (var star in stars)
            star.Stop();
    }

    /// <summary>Another material, if one is given, and a colour under a property of its shader.</summary>
    public void SetMaterial(Material? mat, Color col, int id)
    {
        if (mat is not null)
            myRenderer?.SharedMaterial = mat;
        propertyBlock.Set(id, col);
        myRenderer?.WriteBlock(propertyBlock);
        OnMaterialSet.Raise();
    }

    public void SetShadowYPos(float shadowYPos) => SetValue(outlineRange, shadowYPos);

    /// <param name="percent">1 is how it always looks; beyond, it glows.</param>
    public void SetTintEffect(float percent) => SetValue(falloffPower, percent);

    protected override void Created()
    {
        myRenderer = Get<Renderer>();
        SetTintEffect(1);
    }

    protected override void Disabled() => sequence.Kill();

    private void SetValue(int property, float value)
    {
        propertyBlock.Set(property, value);
        myRenderer?.WriteBlock(propertyBlock);
    }

    private void ShowStars()
    {
        if (!starEffect.Exists())
        {
            starEffect = assets.VFXService.LoadVFXEffect(VFXEffectType.ConnectorStar)?.Copy(Transform);
            if (starEffect is null)
                return;
            starEffect.Transform.Position += starPlace;
            starEffect.GetBelow(stars);
        }
        foreach (var star in stars)
            star.Play();
    }
}
