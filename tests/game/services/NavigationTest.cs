using Kvor.Services;

namespace Tests.Game;

public sealed class NavigationTest
{
    [Fact]
    public void The_first_who_takes_over_is_the_last_who_is_asked()
    {
        var asked = new List<int>();
        var queue = new NavigationBlocksQueue();
        var nodes = new[] { false, true, true }
            .Select((answer, i) => queue.Append(() =>
            {
                asked.Add(i);
                return answer;
            }))
            .ToList();
        queue.RunFrom(nodes[0]);
        Assert.Equal([0, 1], asked);
        queue.RunFrom(nodes[2]);
        Assert.Equal([0, 1, 2], asked);
        queue.RunFrom(null);
    }
}
