namespace Engine;

/// <summary>Poses everything that plays clips, once a frame.</summary>
internal static class Animators
{
    private static readonly Roster<Component> playing = new();

    /// <summary>Takes part until it is switched off.</summary>
    public static void Join<T>(T player)
        where T : Component, IPlayer => playing.Add(player);

    public static void Run()
    {
        if (Time.Scale > 0)
            playing.Run(static player => ((IPlayer)player).Advance(Time.Frame));
    }

    public static void Reset() => playing.Clear();

    internal interface IPlayer
    {
        void Advance(float seconds);
    }
}
