namespace Engine;

/// <summary>Poses everything that plays clips, once a frame.</summary>
internal static class Animators
{
    private static readonly Roster<Component> playing = new();

    /// <summary>The interface answers also while the game stands still.</summary>
    private static readonly Roster<Component> playingInInterface = new();

    /// <summary>Takes part until it is switched off.</summary>
    public static void Join<T>(T player)
        where T : Component, IPlayer => (player.GetAbove<Canvas>(evenInactive: true) is null ? playing : playingInInterface).Add(player);

    public static void Run()
    {
        if (Time.Scale > 0)
            playing.Run(static player => ((IPlayer)player).Advance(Time.Frame));
        playingInInterface.Run(static player => ((IPlayer)player).Advance(Time.UnscaledFrame));
    }

    public static void Reset()
    {
        playing.Clear();
        playingInInterface.Clear();
    }

    internal interface IPlayer
    {
        /// <summary>All that it may play.</summary>
        IEnumerable<AnimationClip> Clips { get; }

        void Advance(float seconds);
    }
}
