/*
 * Checks what the tween verbs of a transform, and the general To and Value, write on their way and
 * at their end. A table pairs each verb with a reader and two expected vectors, and one theory
 * runs the rows from the same starting pose. Other tests cover half turns, where both ways are
 * equally long, and shakes and punches, which have to end where they began. Near compares vectors
 * with a small tolerance and names the case that failed.
 */
namespace Tests.Tweening;

public sealed class VerbTest : EngineTest
{
    private readonly Transform thing = new SceneObject("thing", new SceneObject("parent").Transform).Transform;

    /// <summary>Verb, then what it animates after half of the way and at its end. The thing stands at (1, 2, 3) in a parent at (10, 0, 0).</summary>
    public static TheoryData<string, Func<Transform, Tween>, Func<Transform, Vector3>, Vector3, Vector3> Verbs { get; } =
        new()
        {
            { "move", t => t.MoveTo(new(1, 2, 3), 1, Ease.Linear), t => t.Position, new(6, 2, 3), new(1, 2, 3) },
            { "move x", t => t.MoveXTo(1, 1, Ease.Linear), t => t.Position, new(6, 2, 3), new(1, 2, 3) },
            { "move y", t => t.MoveYTo(4, 1, Ease.Linear), t => t.Position, new(11, 3, 3), new(11, 4, 3) },
            { "move by", t => t.MoveBy(new(2, 0, 0), 1, Ease.Linear), t => t.Position, new(12, 2, 3), new(13, 2, 3) },
            { "local move", t => t.LocalMoveTo(default, 1, Ease.Linear), t => t.LocalPosition, new(0.5f, 1, 1.5f), default },
            { "jump", t => t.JumpTo(new(1, 2, 3), 30, 1, 1, Ease.Linear), t => t.Position, new(6, 32, 3), new(1, 2, 3) },
            { "scale", t => t.ScaleTo(3, 1, Ease.Linear), t => t.LocalScale, new(2), new(3) },
            { "scale y", t => t.ScaleYTo(0, 1, Ease.Linear), t => t.LocalScale, new(1, 0.5f, 1), new(1, 0, 1) },
            { "turn the short way", t => t.LocalTurnTo(Z(280), 1, Ease.Linear), t => t.LocalAngles, Z(325), Z(280) },
            { "turn to a rotation", t => t.TurnTo(Angles.ToRotation(Z(90)), 1, Ease.Linear), t => t.WorldAngles, Z(50), Z(90) },
            { "turn by a whole turn", t => t.TurnBy(Z(-360), 1, Ease.Linear), t => t.LocalAngles, Z(190), Z(10) },
            { "turn in the world", t => t.TurnInWorldBy(Z(20), 1, Ease.Linear), t => t.WorldAngles, Z(20), Z(30) },
        };

    [Theory]
    [MemberData(nameof(Verbs))]
    public void Each_goes_half_the_way_and_arrives(
        string verb,
        Func<Transform, Tween> say,
        Func<Transform, Vector3> read,
        Vector3 half,
        Vector3 end
    )
    {
        // World x starts at 10 + 1 = 11, so a move to 1 is at 6 after half of the way. Angles
        // start at 10: the short way to 280 is -90, so its half is -35, read as 325. A turn by
        // -360 is at -170 after half, read as 190, and ends at 10 again.
        thing.Parent!.Position = new Vector3(10, 0, 0);
        thing.LocalPosition = new Vector3(1, 2, 3);
        thing.LocalAngles = Z(10);
        // The rows are linear and last one second, so two frames of 0.5 show the middle and the
        // end.
        say(thing);
        Frame(0.5);
        Near(half, read(thing), verb);
        Frame(0.5);
        Near(end, read(thing), verb);
    }

    [Fact]
    public void Half_a_turn_goes_the_way_that_the_numbers_say()
    {
        // The targets are -180, 0.001 and -0.001, so the last two lie on either side of the place
        // where angles wrap round.
        foreach (float start in new[] { 0f, 180.001f, 179.999f })
        {
            thing.LocalAngles = new Vector3(0, 0, start);
            thing.LocalTurnTo(thing.LocalAngles - Z(180), 1, Ease.Linear);
            Frame(0.5);
            // A quarter back from the start, written as + 270 to stay within 0 and 360: from 0 it
            // is 270. The other way round would give 90.
            Near(new Vector3(0, 0, (start + 270) % 360), thing.LocalAngles, "a quarter turn to the right");
            // Finishes the turn, so that it does not write into the next round's start.
            Frame(0.5);
        }
    }

    [Fact]
    public void Shakes_and_punches_swing_and_come_back_exactly()
    {
        thing.LocalPosition = new Vector3(1, 2, 3);
        // Shakes y alone and without randomness, so x and z can be compared exactly in each frame.
        thing.ShakePlace(1, new Vector3(0, 0.5f, 0), randomness: 0);
        thing.ShakeRotation(1, new Vector3(90), 5);
        thing.PunchScale(new Vector3(0, -0.4f, 0), 1);
        float lowest = 1;
        float highest = 1;
        float far = 0;
        for (int i = 0; i < 59; i++)
        {
            Frame();
            far = Math.Max(far, Math.Abs(thing.LocalPosition.Y - 2));
            lowest = Math.Min(lowest, thing.LocalScale.Y);
            highest = Math.Max(highest, thing.LocalScale.Y);
            Assert.Equal((1, 3, 1), (thing.LocalPosition.X, thing.LocalPosition.Z, thing.LocalScale.X));
        }
        // The shake comes near its strength of 0.5 but never passes it. The punch reaches 1 - 0.4
        // = 0.6 and then swings to the other side of 1, by less than it went down.
        Assert.InRange(far, 0.4f, 0.5f);
        Assert.Equal(0.6f, lowest, 0.05f);
        Assert.InRange(highest, 1.3f, 1.4f);
        // Passes the end. Place and scale must then be exactly the old ones, while the rotation
        // may differ by Near's tolerance.
        Frames(2);
        Assert.Equal((new Vector3(1, 2, 3), Vector3.One), (thing.LocalPosition, thing.LocalScale));
        Near(default, thing.LocalAngles, "rotation");
    }

    [Fact]
    public void Any_number_or_vector_can_be_counted()
    {
        int coins = 0;
        var place = Vector2.Zero;
        var colour = Color.White;
        Tween.To(() => coins, v => coins = v, 25, 1, Ease.Linear);
        Tween.To(() => place, v => place = v, new Vector2(4, 2), 1, Ease.Linear);
        // Value starts from the black it is given and not from the variable's white, so half of
        // the way is grey.
        Tween.Value(Color.Black, Color.White, 1, v => colour = v, Ease.Linear);
        Frame(0.5);
        // Half of 25 is 12.5, which arrives in the whole number as 12.
        Assert.Equal((12, new Vector2(2, 1), new Color(0.5f, 0.5f, 0.5f)), (coins, place, colour));
        Frame(0.5);
        Assert.Equal((25, new Vector2(4, 2), Color.White), (coins, place, colour));
    }

    private static Vector3 Z(float degrees) => new(0, 0, degrees);

    /// <summary>
    /// Angles are compared as plain numbers, so 0 and 360 count as far apart and expected angles
    /// must be written the way the transform reads them.
    /// </summary>
    private static void Near(Vector3 expected, Vector3 actual, string what) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{what}: {actual} instead of {expected}");
}
