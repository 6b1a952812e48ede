using Kvor.Services;
using Modules.General;

namespace Quellan.Pipes;

/// <summary>What the plumber says about hoses. Not each time, or nobody would like to hear it.</summary>
internal sealed class PlumberVoice(string[] male, string[] female)
{
    private int counter;

    /// <summary>How many occasions it takes until he speaks.</summary>
    private int needed = Draw();

    /// <summary>Here is another occasion. True: he speaks now.</summary>
    public bool IsDue()
    {
        if (++counter < needed)
            return false;
        (counter, needed) = (0, Draw());
        return true;
    }

    public void Speak()
    {
        bool isFemale = ServicesHub.Instance.PlayerDataService.Skins.IsCurrentSkinFemale();
        if ((isFemale ? female : male).RandomObject() is { } voice)
            ServicesHub.Instance.Sounds.Play(voice);
    }

    private static int Draw() => Chance.Between(1, 4);
}
