namespace Engine;

/// <summary>A picture in the scene, facing along the object's z axis.</summary>
public sealed class SpriteRenderer : Renderer
{
    private static readonly int mainTexture = Shader.Property("_MainTex");
    private static readonly Mesh square = NewSquare();

    [field: Authored] public Sprite? Sprite { get; set; }
    [field: Authored] public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    private protected override Material[] UsualMaterials => Engine.UsualMaterials.Pictures;

    protected internal override void Draw(DrawList list)
    {
        if (!Sprite.Exists() || Color.A <= 0 || DrawnMaterials is not [var material, ..])
            return;
        if (Block?.GetTexture(mainTexture) != Sprite.Texture)
            OwnValues.Set(mainTexture, Sprite.Texture);
        list.Tint = Color * Sprite.Ink;
        list.Add(this, square, material, Matrix4x4.CreateScale(new Vector3(Sprite.Size, 1)) * Transform.ToWorld);
    }

    /// <summary>One unit wide; all sprites share it. uv as in the texture, whose rows run from the top down.</summary>
    private static Mesh NewSquare()
    {
        var white = new ColorBytes(255, 255, 255);
        var mesh = new Mesh { Name = "sprite" };
        mesh.Set(
            [
                new() { Position = new(-0.5f, -0.5f, 0), Normal = -Vector3.UnitZ, Uv = new(0, 1), Color = white },
                new() { Position = new(-0.5f, 0.5f, 0), Normal = -Vector3.UnitZ, Uv = new(0, 0), Color = white },
                new() { Position = new(0.5f, 0.5f, 0), Normal = -Vector3.UnitZ, Uv = new(1, 0), Color = white },
                new() { Position = new(0.5f, -0.5f, 0), Normal = -Vector3.UnitZ, Uv = new(1, 1), Color = white },
            ],
            [0, 1, 2, 0, 2, 3]
        );
        return mesh;
    }
}
