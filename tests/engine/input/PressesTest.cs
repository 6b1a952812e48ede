namespace Tests;

public sealed class PressesTest
{
    private static readonly Vector2 place = new(3, 4);

    /// <summary>
    /// One letter for each time that the library was asked: s, the system had heard of a press meanwhile; t, the library told of one; b, both.
    /// f is no such time: the game rested, and somebody else was pressed.
    /// </summary>
    [Theory]
    [InlineData("b..", 0)]
    [InlineData("st.", 0)]
    [InlineData("ts.", 0)]
    [InlineData("s..", 1)]
    [InlineData("ss..", 2)]
    [InlineData("sb...", 1)]
    [InlineData("bbst.ts.", 0)]
    [InlineData("ff..", 0)]
    // A press that only the library has heard of makes it deaf for no later one.
    [InlineData("t..s..", 1)]
    public void A_click_that_the_library_forgets_is_found_once(string looks, int expected)
    {
        var presses = new Heard();
        int found = 0;
        foreach (char look in looks)
        {
            if (look is 's' or 'b' or 'f')
                presses.Hear(place);
            if (look == 'f')
            {
                presses.Forget();
                continue;
            }
            if (presses.TakeForgotten(look is 't' or 'b') is { } one)
            {
                Assert.Equal(place, one);
                found++;
            }
        }
        Assert.Equal(expected, found);
    }

    private sealed class Heard : Presses;
}
