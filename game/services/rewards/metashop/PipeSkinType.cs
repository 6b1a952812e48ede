namespace Kvor.Services;

/// <summary>Skins of pipes: there are none yet.</summary>
public enum PipeSkinType
{
    None = 0,
}
