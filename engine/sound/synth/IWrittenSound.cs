namespace Engine.Synthesis;

/// <summary>A sound that stands in a content file as text.</summary>
internal interface IWrittenSound
{
    bool IsLoop { get; }

    /// <summary>Plays it as it will be heard: in its room, at its length and its loudness.</summary>
    /// <param name="book">It is handed over, because sounds are made on threads that load no content.</param>
    /// <param name="name">Whose dice are thrown.</param>
    Tape Master(SoundBook book, string name, int take);
}
