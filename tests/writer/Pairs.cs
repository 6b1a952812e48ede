using Engine;

namespace Writer;

internal static class Pairs
{
    /// <summary>Saves pairs of equal numbers until it is killed, and says which are on the disk.</summary>
    public static void Write()
    {
        for (int number = Preferences.GetInt("left"); ; number++)
        {
            Preferences.Set("left", number);
            Preferences.Set("text", new string('x', number % 5000));
            Preferences.Set("right", number);
            Preferences.Save();
            Console.WriteLine(number);
        }
    }
}
