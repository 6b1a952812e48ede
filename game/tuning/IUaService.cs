namespace Kvor.Tuning;

/// <summary>
/// Values that a tester may put in place of the game's own while an advertising video is recorded.
/// Without a tester everything answers with its default, and the game plays as always.
/// </summary>
public interface IUaService
{
    ICamera Camera { get; }
    IColors Colors { get; }
    IGui Gui { get; }
    IInput Input { get; }
    IJudges Judges { get; }
    IAd Ad { get; }
    IMisc Misc { get; }
    IVibrations Vibrations { get; }
}

/// <summary>Tells when a value has changed that the game shows at once.</summary>
public interface IUpdatable<out T>
{
    event Action<T>? OnUpdated;
}
