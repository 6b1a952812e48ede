namespace Modules.General;

/// <summary>The picture of baked light, which materials have under one of two names.</summary>
public static class MaterialExtension
{
    public const string LIGHTMAP_KEY = "_Lightmap";
    public const string AO_KEY = "_AO";

    private static readonly int lightmap = Shader.Property(LIGHTMAP_KEY);
    private static readonly int ao = Shader.Property(AO_KEY);

    public static bool IsAOMaterial(this Material material) => Has(material, ao);

    public static Texture? GetLightmapTexture(this Material material) =>
        material.Properties.GetTexture(Has(material, lightmap) ? lightmap : ao);

    public static void SetLightmapTexture(this Material material, Texture? texture)
    {
        if (Has(material, lightmap))
            material.Properties.Set(lightmap, texture);
        else if (Has(material, ao))
            material.Properties.Set(ao, texture);
    }

    private static bool Has(Material material, int property) => material.Shader.Has(property) || material.Properties.Has(property);
}
