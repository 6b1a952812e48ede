using Kvor.Services;
using Quellan.Data;

/// <summary>
/// Draws the drops of loose liquid into a texture, where their soft spots add up. The sheet below this camera cuts a liquid out of the sum.
/// It hangs on the camera that shows the scene, and sees what that one sees.
/// </summary>
public sealed class CameraLiquidRender : Component
{
    [Service] private IPlayground playground;

    private static readonly int mainTexture = Shader.Property("_MainTex");
    private static readonly int backColor = Shader.Property("_BackColor");
    private static readonly int pictureWidth = Shader.Property("_Width");

    /// <summary>How much wider than the virtual screen drops are drawn in a wide window: hoses reach its edge, and pour beyond it.</summary>
    private const float Wide = 1.4f;

    /// <summary>Makes the theme's colour strong enough to shine through the liquid's edge.</summary>
    [Authored] private float backColorMultiplier = 2;

    /// <summary>Where liquid is seen: before walls, and behind pipes and people. Water never covers a face.</summary>
    [Authored] private float depth = 5.6f;

    // Both belong to the template.
    private Camera effectCamera = null!;
    private MeshRenderer quadRenderer = null!;
    private Camera? sceneCamera;
    private float width;

    protected override void Created()
    {
        effectCamera = Get<Camera>() ?? throw new InvalidOperationException($"{this} needs a camera on its object.");
        quadRenderer = GetBelow<MeshRenderer>(evenInactive: true) ?? throw new InvalidOperationException($"{this} needs a sheet below it.");
        quadRenderer.Owner.IsActive = true;
        sceneCamera = Transform.Parent?.Owner.GetAbove<Camera>(evenInactive: true);
        if (sceneCamera is not null)
            sceneCamera.LayerMask &= ~effectCamera.LayerMask;

        FitWindow();
        playground.OnThemeChanged += PaintBack;
    }

    protected override void Destroyed() => playground.OnThemeChanged -= PaintBack;

    protected override void LateUpdate()
    {
        FitWindow();
        if (sceneCamera.Exists())
            effectCamera.OrthographicSize = sceneCamera.OrthographicSize;
        var sheet = quadRenderer.Transform;
        sheet.Position = sheet.Position.WithZ(depth);
    }

    private void FitWindow()
    {
        float wanted = Screen.Seen.Size.X > Screen.Width + 1 ? Wide : 1;
        if (wanted == width)
            return;
        width = wanted;
        var sums = new RenderTexture((int)(Screen.Width * width), Screen.Height) { Name = "loose liquid", HoldsSums = true };
        effectCamera.Target.OrNone()?.Unload();
        effectCamera.Target = sums;
        if (quadRenderer.SharedMaterial?.Properties is not { } look)
            return;
        look.Set(mainTexture, sums);
        look.Set(pictureWidth, width);
    }

    private void PaintBack(ThemeType type)
    {
        if (DataHub.Instance.ThemesData.GetThemeInfoByType(type) is not { } theme)
            return;
        effectCamera.BackColor = theme.liquidBackColor.WithAlpha(0) * backColorMultiplier;
        // The picture begins with bytes: what is more than white is white.
        quadRenderer.SharedMaterial?.Properties.Set(backColor, (Color)(ColorBytes)effectCamera.BackColor);
    }
}
