namespace Quellan.Pipes;

/// <summary>The liquid that is seen through the glass of a tank: one number of one of its materials.</summary>
internal static class TankLevel
{
    public static readonly int MaskOffset = Shader.Property("_Mask_Offset");

    /// <summary>The first material of a tank that can show a level, set to empty; none where there is no such material.</summary>
    public static Material? Find(MeshRenderer? tank, float emptyLevel)
    {
        if (tank is null)
            return null;
        foreach (var material in tank.Materials)
        {
            if (!material.Shader.Has(MaskOffset))
                continue;
            material.Properties.Set(MaskOffset, emptyLevel);
            return material;
        }
        return null;
    }
}
