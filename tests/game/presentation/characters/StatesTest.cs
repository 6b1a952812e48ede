using Kvor.Services;
using static CharacterAnimationData;

namespace Tests.Game.Characters;

/// <summary>What people do, show and say in a state, and for how long.</summary>
public sealed class StatesTest : HearingTest
{
    private readonly CharacterStateExecutor executor = new(ServicesHub.Instance.Sounds);
    private readonly Character plumber = Assets.Load<Character>("Prefabs/Characters/Plumber")!.Copy();

    [Fact]
    public void A_new_state_ends_the_wait_of_the_one_before()
    {
        string called = "";
        executor.Execute(default, plumber, 1, () => called += "a", CharactersState.LevelStart);
        Frame(0.5);
        executor.Execute(default, plumber, 1, () => called += "b", CharactersState.Idle);
        Frame(0.9);
        Assert.Equal("", called);
        Frame(0.2);
        Frame(3);
        Assert.Equal("b", called);
    }

    [Fact]
    public void Things_in_turn_come_every_two_seconds_and_begin_again()
    {
        var steps = new List<AnimTrigger> { AnimTrigger.Girl_Idle_01, AnimTrigger.Girl_Idle_02, AnimTrigger.Girl_Idle_Hot };
        var inTurn = new StateData { isAnimationsSequence = true, animTriggersSequence = steps };
        executor.Execute(inTurn, plumber, 0, null, CharactersState.Idle);
        foreach (var step in steps.Append(steps[0]))
        {
            Assert.Equal(step, plumber.LastState);
            Frame(2);
        }
        // Nothing to do in turn must not keep the frame busy for ever.
        inTurn.animTriggersSequence = [];
        (inTurn.isEmotionsSequence, inTurn.emotionTriggersSequence) = (true, []);
        executor.Execute(inTurn, plumber, 0, null, CharactersState.Idle);
        Frame(3);
    }

    /// <summary>Whoever executes one state after the other hears these.</summary>
    [Fact]
    public void Voices_do_not_repeat_themselves()
    {
        var one = new StateData { isRandomSounds = true, stateSounds = [StateSoundKeys.girl_happy01] };
        var two = new StateData { isRandomSounds = true, stateSounds = [StateSoundKeys.girl_happy01, StateSoundKeys.girl_happy02] };
        var same = new StateData { stateSound = StateSoundKeys.girl_cry01 };

        Says("girl_happy01", one, CharactersState.Idle);
        Says(null, one, CharactersState.Idle);
        Says("girl_happy01", one, CharactersState.Idle);
        // A state that is new does not begin with what was just heard.
        Says("girl_happy02", two, CharactersState.Disgust);
        Says("girl_happy01", two, CharactersState.Disgust);
        Says("girl_cry01", same, CharactersState.AcidOnFinish);
        Says("girl_cry01", same, CharactersState.AcidOnFinish);
        Says(null, default, CharactersState.FireOnFinish);
    }

    [Theory]
    [InlineData(false, "girl_cry01")]
    [InlineData(true, "girl_happy01")]
    public void Another_voice_may_follow_when_the_first_has_ended(bool isRandom, string follows)
    {
        var state = new StateData
        {
            isRandomSounds = isRandom,
            stateSound = StateSoundKeys.girl_happy02,
            stateSounds = [StateSoundKeys.girl_happy02],
            isPlaySoundAfter = true,
            isRandomAfterSounds = !isRandom,
            stateAfterSound = StateSoundKeys.girl_cry01,
            stateAfterSounds = [StateSoundKeys.girl_happy01],
        };
        Says("girl_happy02", state, CharactersState.SuccessfulFinish);
        Hears(follows, static () => Frames(3, 5));
        Hears(null, static () => Frames(3, 5));
    }

    [Fact]
    public void Who_does_not_know_a_state_does_what_he_does_at_the_beginning()
    {
        var data = plumber.StatesAnimData!;
        Assert.Equal(AnimTrigger.Plumber_LevelStart_00, data.GetDataByState(CharactersState.None).animTrigger);
        Assert.Equal(["State not implemented - None"], TakeErrors());
    }

    /// <summary>Each time in another segment.</summary>
    private void Says(string? key, StateData state, CharactersState name) =>
        Hears(key, () => new CharacterStateExecutor(ServicesHub.Instance.Sounds).Execute(state, plumber, 0, null, name));
}
