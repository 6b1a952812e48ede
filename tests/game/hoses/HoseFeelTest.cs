using Quellan.Pipes;

namespace Tests.Game.Hoses;

/// <summary>What the player's hand feels, at every frame rate.</summary>
public sealed class HoseFeelTest : HoseFixture
{
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void The_head_glides_flies_and_swings_home_in_the_same_time(int rate)
    {
        float frame = 1f / rate;
        // A whole frame may pass before anybody sees it.
        float late = Math.Max(frame, 0.01f) * 1.01f;
        Pull(OverMouth);
        float way = Vector2.Distance(Place, OverMouth);
        Frames(rate / 6, frame);
        float steps = rate / 6 * frame / 0.02f;
        Assert.Equal(MathF.Pow(0.78f, steps), Vector2.Distance(Place, OverMouth) / way, 0.06f);

        Frames(rate, frame);
        Head.OnFingerTouchEnd();
        Assert.Equal(0.55f, SecondsUntil(() => Plug.IsConnected), late);

        Frames(rate, frame);
        var home = new Vector2(-5, 8.5f);
        Head.OnFingerTouch(Place);
        Head.OnFingerTouchEnd();
        Assert.Equal(0.6f, SecondsUntil(() => Vector2.Distance(Place, home) < 1e-4f), late);

        float SecondsUntil(Func<bool> isDone)
        {
            int frames = 0;
            for (; !isDone() && frames < rate; frames++)
                Frame(frame);
            return frames * frame;
        }
    }

    [Fact]
    public void Each_step_covers_the_same_share_of_the_way()
    {
        Pull(OverMouth);
        for (int i = 0; i < 20; i++)
        {
            var left = OverMouth - Place;
            Frame(0.02);
            Assert.Equal(0.78f, (OverMouth - Place).Length() / left.Length(), 0.005f);
        }
    }

    [Fact]
    public void Dragging_allocates_nothing()
    {
        // People have ideas of their own now and then.
        Segment.DisposeCharacters();
        Pull(OverMouth);
        int turn = 0;
        long bytes = BytesInHundred(() =>
        {
            Head.OnFingerDrag(new Vector2(-1, 10) + 1.5f * new Vector2(MathF.Sin(++turn * 0.1f), MathF.Cos(turn * 0.1f)));
            Frame();
        });
        Assert.Equal(0, bytes);
    }

    /// <summary>The hose leaves downwards. Behind its socket it cannot go, and it keeps a distance.</summary>
    [Theory]
    [InlineData(3, -4, 3, -4)]
    [InlineData(0, -30, 0, -12)]
    [InlineData(0, -0.1f, 0, -4.4f)]
    [InlineData(0, 0, 0, 0)]
    // Straight up: to the nearer edge, and not too near the root.
    [InlineData(-0.1f, 5, -4.4f, 0.05f)]
    [InlineData(3, 6, 4.5f, 4.5f)]
    public void The_head_stays_in_its_sector(float x, float y, float allowedX, float allowedY)
    {
        var place = Head.BoundPosition(new Vector3(x, y, 0));
        Assert.Equal(new Vector2(allowedX, allowedY), place.Flat, static (a, b) => Vector2.Distance(a, b) < 0.1f);
    }
}
