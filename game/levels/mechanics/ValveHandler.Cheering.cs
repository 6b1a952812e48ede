using Kvor.Services;
using Modules.General;
using Quellan.Pipes;

/// <summary>What is seen and heard around a valve.</summary>
public sealed partial class ValveHandler
{
    private const float EffectSeconds = 2;

    private static readonly string[] connectSoundsMale =
    [
        "male_voice_small_reaction_gofra_take_04",
        "male_voice_small_reaction_gofra_take_05",
        "male_voice_small_reaction_gofra_take_07",
    ];

    private static readonly string[] connectSoundsFemale = ["female_happy_01", "female_happy_02", "female_happy_03"];

    private BlinkTweener? blinkTweener;
    private int connectCounter;
    private int connectRand;

    /// <summary>The first wheel of a player's life pulses until he touches it.</summary>
    public void TryShowTutorial()
    {
        if (!ServicesHub.Instance.PlayerDataService.WasValveTutorialCompleted)
            blinkTweener?.StartBlinkEffect();
    }

    protected override void Enabled()
    {
        connectRand = Chance.Between(2, 5);
        if (blinkTweener is not null || valveModel is null)
            return;
        blinkTweener = Get<BlinkTweener>();
        blinkTweener?.Initialize(valveModel);
    }

    private void EndTutorial()
    {
        blinkTweener?.StopBlinkEffect();
        ServicesHub.Instance.PlayerDataService.WasValveTutorialCompleted = true;
    }

    private void Cheer()
    {
        var people = ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment?.SegmentCharactersState;
        people?.SetState(CharactersState.HoseConnected, 2, () => people.SetState(CharactersState.Idle, 2, null));
        if (++connectCounter < connectRand)
            return;
        (connectCounter, connectRand) = (0, Chance.Between(2, 5));
        bool isFemale = ServicesHub.Instance.PlayerDataService.Skins.IsCurrentSkinFemale();
        if ((isFemale ? connectSoundsFemale : connectSoundsMale).RandomObject() is { } voice)
            ServicesHub.Instance.Sounds.Play(voice);
    }

    private static void ShowJoining(Vector3 place)
    {
        if (ServicesHub.Instance.AssetServices.VFXService.LoadVFXEffect(VFXEffectType.Valve_Connection) is not { } template)
            return;
        var effect = template.Copy(GameManager.InstanceIfExist?.GameRoot);
        effect.Transform.Position = place;
        effect.Destroy(EffectSeconds);
    }
}
