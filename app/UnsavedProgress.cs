namespace App;

/// <summary>Tells the player that nothing can be saved. The game goes on trying by itself, and so can he.</summary>
internal static class UnsavedProgress
{
    public static void Tell() =>
        Dialog.Ask(
            "NOT SAVED",
            "Your progress cannot be saved. Is the disk full, or its folder locked? You can play on all the same.",
            new DialogAnswer("PLAY ON"),
            new DialogAnswer("TRY AGAIN", TryAgain, IsMain: true)
        );

    private static void TryAgain()
    {
        if (!Preferences.Save())
            Tell();
    }
}
