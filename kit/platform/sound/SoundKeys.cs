namespace Modules.Sound;

/// <summary>Every key that code plays, by group. The content check compares them with the catalogue, and the sound board shows them.</summary>
public sealed class SoundKeys : Asset
{
    [Authored] private Dictionary<string, List<string>> groups = [];

    public IReadOnlyDictionary<string, List<string>> Groups => groups;
}
