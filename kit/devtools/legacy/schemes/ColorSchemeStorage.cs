using Modules.General;

namespace ColorSchemeEditor;

/// <summary>All schemes of the older menu. What is mixed lasts until the game ends.</summary>
public sealed class ColorSchemeStorage : ScriptableSingleton<ColorSchemeStorage>
{
    [Authored] private List<ColorScheme> schemes = [];

    public List<ColorScheme> Schemes => schemes;

    /// <summary>-1 where there is none.</summary>
    public int GetMaxSchemeId => schemes.Select(static scheme => scheme.SchemeId).DefaultIfEmpty(-1).Max();
}
