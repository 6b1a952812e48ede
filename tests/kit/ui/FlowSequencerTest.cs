using Modules.UiKit;

namespace Tests.Ui;

public sealed class FlowSequencerTest : EngineTest
{
    private readonly FlowSequencer flow = new();
    private readonly List<string> story = [];

    [Fact]
    public void Closing_takes_the_first_transition_that_passes()
    {
        bool isOpen = false;
        var (a, b, c, d) = (Make("a"), Make("b"), Make("c"), Make("d"));
        a.GoesTo(b).GoesTo(c, TransitionPriority.High, () => isOpen).GoesTo(d);
        b.GoesTo(a);
        c.MakeTransition(d).SetIsDefault(true).AddPredicates(static () => false);
        flow.SetState("a", suspendCurrent: false, StateExitType.Exit);
        flow.CloseCurrentState();
        flow.CloseCurrentState();
        isOpen = true;
        flow.CloseCurrentState();
        Assert.Equal("+a -a +b -b +a -a +c", Told());
        flow.CloseCurrentState();
        flow.CloseCurrentState();
        Assert.Equal("-c +d", Told());
        Assert.Equal(["Performing default transition", $"No suitable state found while exiting from {d.StateId}"], TakeErrors());
    }

    [Fact]
    public void A_suspended_state_goes_on_where_it_was()
    {
        var (menu, settings) = (Make("menu"), Make("settings"));
        menu.MakeTransition(settings).SetAlias("to_settings").SetShouldSuspendState(true);
        settings.GoesTo(settings);
        flow.SetState("menu", suspendCurrent: false, StateExitType.Exit);
        flow.ExecuteTransition("to_settings");
        flow.ExecuteTransition("unknown");
        flow.CloseCurrentState();
        Assert.Equal("+menu menu sleeps +settings -settings menu wakes", Told());
    }

    [Fact]
    public void A_state_may_close_itself_while_it_is_entered()
    {
        var (counter, skipped, menu) = (Make("counter"), Make("skipped"), Make("menu"));
        counter.GoesTo(skipped);
        skipped.GoesTo(menu);
        skipped.StateSkip = StateSkipType.Exit;
        counter.OnEnterEvent += counter.CloseState;
        flow.SetEntryState("counter");
        flow.Run();
        Assert.Equal("+counter -counter +menu", Told());
    }

    [Fact]
    public void A_state_that_cannot_be_entered_leads_on()
    {
        var (menu, chest, wheel) = (Make("menu"), Make("chest"), Make("wheel"));
        menu.GoesTo(wheel, static () => throw new FormatException("damaged clock")).GoesTo(chest).GoesTo(wheel, "to_wheel", StateExitType.Rollback);
        chest.GoesTo(menu);
        chest.OnEnterEvent += static () => throw new FormatException("damaged chest");
        wheel.OnEnterEvent += static () => throw new FormatException("damaged wheel");
        flow.SetState(menu, suspendCurrent: false, StateExitType.Exit);
        flow.CloseCurrentState();
        flow.ExecuteTransition("to_wheel");
        Assert.Equal("+menu -menu +chest -chest +menu -menu +wheel -wheel +menu", Told());
        // Where no way leads to anything, whoever has asked must know.
        menu.OnEnterEvent += static () => throw new FormatException("damaged menu");
        Assert.Throws<FormatException>(flow.CloseCurrentState);
        Assert.Equal(7, TakeErrors().Count);
    }

    [Fact]
    public void Whoever_fails_to_hear_of_the_end_does_not_hold_the_player()
    {
        var (menu, chest) = (Make("menu"), Make("chest"));
        menu.GoesTo(chest);
        flow.OnExitState += static _ => throw new FormatException("damaged listener");
        menu.OnExitEvent += static () => throw new FormatException("damaged menu");
        flow.SetState(menu, suspendCurrent: false, StateExitType.Exit);
        flow.CloseCurrentState();
        Assert.Equal("+menu -menu +chest", Told());
        Assert.Equal(2, TakeErrors().Count);
    }

    [Fact]
    public void A_state_that_was_asked_for_twice_leads_back()
    {
        var (menu, shop) = (Make("menu"), Make("shop"));
        shop.GoesAfterAnyState("to_shop", StateExitType.Rollback);
        flow.SetState(menu, suspendCurrent: false, StateExitType.Exit);
        flow.ExecuteTransition("to_shop");
        flow.ExecuteTransition("to_shop");
        flow.CloseCurrentState();
        Assert.Equal("+menu -menu +shop -shop +menu", Told());
    }

    /// <summary>A game without the popup, for example.</summary>
    [Fact]
    public void A_question_that_cannot_be_asked_leads_on()
    {
        var ask = flow.CreateState<RateUsState>("ask", null, null);
        ask.GoesTo(Make("menu"));
        flow.SetState(ask, suspendCurrent: false, StateExitType.Exit);
        Assert.Equal("+menu", Told());
    }

    [Fact]
    public void Firing_by_name_asks_no_conditions_and_prefers_the_states_own_way()
    {
        var (a, b, c) = (Make("a"), Make("b"), Make("c"));
        a.GoesTo(b, "go", static () => false);
        c.GoesAfterAnyState("go");
        flow.SetState(a, suspendCurrent: false, StateExitType.Exit);
        flow.ExecuteTransition("go");
        flow.ExecuteTransition("go");
        Assert.Equal("+a -a +b -b +c", Told());
        Assert.Equal([a.Transitions[0], flow.AnyStateTransitions[0]], flow.GetTransitionsWithAlias("go"));
        var fault = Assert.Throws<ArgumentException>(() => flow.SetState("nowhere", false, StateExitType.Exit));
        Assert.Contains("No state for alias nowhere found", fault.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_replaced_state_keeps_its_place_in_the_graph()
    {
        var (a, b) = (Make("a"), Make("b"));
        a.GoesTo(b);
        b.GoesTo(a);
        var other = new SequencerState();
        flow.ReplaceState(b, other);
        Assert.Same(other, flow.GetState("b"));
        Assert.Same(other, a.Transitions[0].To);
        Assert.Same(a, other.Transitions[0].To);
    }

    [Fact]
    public void The_history_forgets_its_oldest()
    {
        var stack = new StackWithCapacity<int>(3);
        for (int i = 0; i < 5; i++)
            stack.Push(i);
        Assert.Equal((3, 4, 3, 2), (stack.Count, stack.Pop(), stack.Pop(), stack.Pop()));
        Assert.Throws<ArgumentOutOfRangeException>(() => stack.Pop());
    }

    private SequencerState Make(string name)
    {
        var state = flow.CreateState(name, null, null);
        state.OnEnterEvent += () => story.Add("+" + name);
        state.OnExitEvent += () => story.Add("-" + name);
        state.OnSuspendEvent += () => story.Add(name + " sleeps");
        state.OnUnsuspendEvent += () => story.Add(name + " wakes");
        return state;
    }

    private string Told()
    {
        string told = string.Join(' ', story);
        story.Clear();
        return told;
    }
}
