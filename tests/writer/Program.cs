using Engine;

// Saves pairs of equal numbers until it is killed, and says which are on the disk.
Folders.PersistentData = args[0];
for (int number = Preferences.GetInt("left"); ; number++)
{
    Preferences.Set("left", number);
    Preferences.Set("text", new string('x', number % 5000));
    Preferences.Set("right", number);
    Preferences.Save();
    Console.WriteLine(number);
}
