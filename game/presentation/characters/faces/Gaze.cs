/// <summary>
/// Pupils glide to where they should look, and grow and shrink softly. Clips move <see cref="Look"/>; a finger that is followed wins.
/// </summary>
public sealed class Gaze : Component
{
    private static readonly int rotationAngle = Shader.Property("_RotationAngle");
    private static readonly int pupilSize = Shader.Property("_PupilSize");
    private static readonly int look = Shader.Property("_Look");

    [Authored] private MeshRenderer[] eyes;

    /// <summary>Until a glance has all but arrived.</summary>
    [Authored] private float seconds = 0.12f;

    private readonly PropertySet values = new();
    private Vector3 shown = new(0, 0, 1);
    private bool wasShown;

    /// <summary>-1 to 1; towards -1 is where the figure faces.</summary>
    [field: Authored] public Vector2 Look { get; set; }

    protected override void LateUpdate()
    {
        if (eyes is not [var first, ..] || first.Material is not { } material)
            return;
        float angle = material.Properties.GetFloat(rotationAngle) * Angles.ToRadians;
        var place = angle == 0 ? Look : -new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        var aim = new Vector3(place, material.Properties.Has(pupilSize) ? material.Properties.GetFloat(pupilSize) : 1);
        if (wasShown && Vector3.DistanceSquared(aim, shown) < 1e-6f)
            return;
        shown = Vector3.Lerp(aim, shown, wasShown ? MathF.Exp(-3 * Time.Frame / seconds) : 1);
        wasShown = true;
        // The way there is shown, not the angle itself.
        values.Set(rotationAngle, 0f);
        values.Set(look, new Vector4(shown.X, shown.Y, 0, 0));
        values.Set(pupilSize, shown.Z);
        foreach (var eye in eyes)
            eye.WriteBlock(values);
    }
}
