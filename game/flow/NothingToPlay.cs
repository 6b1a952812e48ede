/// <summary>Behind the title nobody would ever learn why nothing comes.</summary>
internal static class NothingToPlay
{
    public static void Tell() =>
        Dialog.Ask(
            "NOTHING TO PLAY",
            "Files of the game are missing or damaged. Please install it again: your progress is kept.",
            new DialogAnswer("QUIT", Application.Quit, IsMain: true)
        );
}
