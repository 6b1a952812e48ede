namespace Modules.Analytics;

/// <summary>Hands events over beside the game: nobody waits for a library.</summary>
internal static class Delivery
{
    public static void Begin(Action deliver) => Task.Run(() => deliver.Raise());
}
