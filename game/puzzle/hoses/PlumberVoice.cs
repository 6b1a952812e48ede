using Kvor.Services;
using Modules.General;

namespace Quellan.Pipes;

/// <summary>What the plumber says about hoses and wheels. Not each time, or nobody would like to hear it.</summary>
/// <param name="least">At least so many occasions lie between two words, and at most two more.</param>
internal sealed class PlumberVoice(string[] male, string[] female, int least = 1)
{
    private int counter;

    /// <summary>How many occasions it takes until he speaks. Drawn at the first one: templates are made on other threads, which must not draw lots.</summary>
    private int needed;

    /// <summary>Something has clicked into its place.</summary>
    public static PlumberVoice OfJoy(int least = 1) =>
        new(
            [
                "male_voice_small_reaction_gofra_take_04",
                "male_voice_small_reaction_gofra_take_05",
                "male_voice_small_reaction_gofra_take_07",
            ],
            ["female_happy_01", "female_happy_02", "female_happy_03"],
            least
        );

    /// <summary>Picking up a hose takes some strength.</summary>
    public static PlumberVoice OfEffort() =>
        new(
            [
                "male_voice_small_reaction_gofra_take_02",
                "male_voice_small_reaction_gofra_take_03",
                "male_voice_small_reaction_gofra_take_08",
            ],
            ["male_voice_small_reaction_gofra_take_06"]
        );

    /// <summary>Here is another occasion. True: he speaks now.</summary>
    public bool IsDue()
    {
        if (needed == 0)
            needed = Draw();
        if (++counter < needed)
            return false;
        (counter, needed) = (0, Draw());
        return true;
    }

    public void Speak(IPlayerDataService player, ISoundsService sounds)
    {
        bool isFemale = player.Skins.IsCurrentSkinFemale();
        if ((isFemale ? female : male).RandomObject() is { } voice)
            sounds.Play(voice);
    }

    private int Draw() => Chance.Between(least, least + 3);
}
