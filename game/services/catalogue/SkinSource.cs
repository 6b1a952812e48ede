namespace Kvor.Services;

/// <summary>Where a player gets a skin. The collection says who sells it besides.</summary>
public enum SkinSource
{
    /// <summary>From chests, the wheel and the market stall.</summary>
    Everyday,

    /// <summary>From chests and the wheel. The gallery sells it for less than the stall would.</summary>
    SmallChange,

    /// <summary>On two slices of the wheel, and on the stall's card for a film.</summary>
    Find,

    /// <summary>Never won: the gallery alone has it, for whoever saves up.</summary>
    Dream,
}
