namespace Tests;

public sealed class PressesTest
{
    /// <summary>
    /// One letter for each time that the library was asked: s, the system had heard of a press meanwhile; t, the library told of one; b, both; g, as s, and the window has grown;
    /// d, two quick clicks, and the library told of the second, which was elsewhere; h, as s, and the button was held before and is again.
    /// n, a notice lay before the window. f is no such time: the game rested, and somebody else was pressed.
    /// </summary>
    [Theory]
    [InlineData("b..", 0)]
    [InlineData("st.", 0)]
    [InlineData("ts.", 0)]
    [InlineData("s..", 1)]
    [InlineData("ss..", 2)]
    [InlineData("sb...", 1)]
    [InlineData("bbst.ts.", 0)]
    [InlineData("d...", 1)]
    [InlineData("h", 1)]
    [InlineData("ff..", 0)]
    // A press that only the library has heard of makes it deaf for no later one.
    [InlineData("t..s..", 1)]
    // It has grown because of the press, which was on its title bar.
    [InlineData("g...", 0)]
    [InlineData("g..s..", 1)]
    // The notice was pressed, and has gone.
    [InlineData("ns..", 0)]
    [InlineData("n.s..", 1)]
    public void A_click_that_the_library_forgets_is_found_once(string looks, int expected)
    {
        var presses = new Heard();
        var window = new Rect(100, 100, 50, 50);
        int found = 0;
        foreach (char look in "..." + looks)
        {
            if (look is 's' or 'b' or 'g' or 'f' or 'd' or 'h')
                presses.Hear(new Vector2(103, 104));
            if (look == 'd')
                presses.Hear(new Vector2(140, 140));
            if (look == 'f')
            {
                presses.Forget();
                continue;
            }
            if (look == 'g')
                window.Height++;
            foreach (var one in presses.TakeForgotten(look is 't' or 'b' or 'd', isHeld: look == 'h', look == 'n' ? default : window))
            {
                Assert.Equal(new Vector2(3, 4), one);
                found++;
            }
        }
        Assert.Equal(expected, found);
    }

    private sealed class Heard : Presses;
}
