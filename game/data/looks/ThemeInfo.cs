/// <summary>One look of the rooms: surfaces and colours.</summary>
public sealed class ThemeInfo : Asset
{
    /// <summary>
    /// Declared non-null like the other materials here: readers may use it unchecked, so each theme
    /// has to supply it.
    /// </summary>
    [Authored] public Material backMaterial;
    [Authored] public Material bricksMaterial;
    [Authored] public Material bathroomMaterial;
    /// <summary>
    /// A theme may leave this texture or the next one null, and readers have to allow for that.
    /// </summary>
    [Authored] public Texture? bathroomTexture;
    [Authored] public Texture? specialTexture;
    [Authored] public Color hoseColor;
    [Authored] public Color hoseSecondColor;
    [Authored] public Color hoseOutlineColor;
    [Authored] public Color hoseShadowColor;
    [Authored] public Material connectorsMaterial;
    [Authored] public Material floorMaterial;
    [Authored] public Color pipeShadowColor;
    /// <summary>
    /// Separate from floorMaterial, so changing one leaves the other as it is.
    /// </summary>
    [Authored] public Material metaFloorMaterial;
    [Authored] public Material metaBackMaterial;
    [Authored] public Color sandLevelWallColor;

    /// <summary>Behind loose liquid.</summary>
    [Authored] public Color liquidBackColor;
}
