namespace Modules.Sound;

/// <summary>A key of the catalogue has no clip, or one that is not loaded yet.</summary>
public sealed class MissingClipException(string key) : NullReferenceException($"SoundConfig with key {key} has no sound");
