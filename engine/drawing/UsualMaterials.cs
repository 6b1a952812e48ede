namespace Engine;

/// <summary>What renderers are painted with where nobody has said anything.</summary>
internal static class UsualMaterials
{
    private static Material[]? pictures;
    private static Material[]? limbs;

    public static Material[] Pictures => pictures ??= Load("Materials/Picture");

    public static Material[] Limbs => limbs ??= Load("Materials/Limb");

    public static Material? Toy => Assets.Load<Material>("Materials/Toy");

    public static void Reset() => pictures = limbs = null;

    private static Material[] Load(string path) => Assets.Load<Material>(path) is { } material ? [material] : [];
}
