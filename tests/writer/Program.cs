using Engine;
using Writer;

// A program that tests start in order to kill it.
Folders.PersistentData = args[0];
switch (args.ElementAtOrDefault(1))
{
    case "play":
        Player.Play();
        break;
    case "tell":
        Player.Tell();
        break;
    default:
        Pairs.Write();
        break;
}
