namespace Engine;

// What particles look like. Materials are only named where they are special ones.
public sealed partial class ParticleEffect
{
    private static readonly int mainTexture = Shader.Property("_MainTex");

    private Material[]? usual;

    /// <summary>Several drawings may stand side by side in one picture: then each particle takes the next one.</summary>
    [field: Authored] public Texture? Picture { get; private set; }

    [field: Authored] public int Frames { get; private set; } = 1;

    /// <summary>Adds its light to what is behind it.</summary>
    [field: Authored] public bool Glows { get; private set; }

    /// <summary>How much longer a picture gets for each unit per second. Above 0 it points where it flies.</summary>
    [field: Authored] public float Stretch { get; private set; }

    /// <summary>A little toy instead of a picture, one unit wide.</summary>
    [field: Authored] public Mesh? Model { get; private set; }

    private protected override Material[] UsualMaterials => usual ??= Model is null ? [PictureMaterial()] : Model.Materials;

    protected internal override void Draw(DrawList list)
    {
        if (Count > 0 && DrawnMaterials is [var material, ..])
            painter.Draw(list, material);
    }

    private Material PictureMaterial()
    {
        var shader = Assets.Load<Shader>("Shaders/Picture") ?? throw new InvalidOperationException($"{this} cannot be drawn: there is no shader 'Shaders/Picture'.");
        var material = new Material(shader) { Blend = Glows ? Blend.Add : Blend.Alpha };
        material.Properties.Set(mainTexture, Picture);
        return material;
    }
}
