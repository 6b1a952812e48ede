namespace Scenes;

/// <summary>Tweens, which move things over time.</summary>
public sealed class TweenScenes : SceneBook
{
    private const float Seconds = 1.2f;
    private const int Pieces = 40;

    private static readonly Curve swing = Curve.Smooth(new(0, 0), new(0.25f, 1), new(0.55f, -0.3f), new(0.8f, 0.2f), new(1, 0));

    /// <summary>The curve of each easing, with a ball that rides along it, again and again.</summary>
    public IEnumerable<SceneStep> Easings()
    {
        var sheet = Sheet.New();
        var balls = new List<(CanvasRect Ball, float End)>();
        Ease[] all = [.. Enum.GetValues<Ease>().Where(static ease => ease != Ease.Default)];
        for (int i = 0; i < all.Length; i++)
        {
            var easing = new Easing(all[i], swing);
            var card = Card(sheet, all[i].ToString(), i % 4, i / 4);
            for (int piece = 0; piece < Pieces; piece++)
                Stroke(card, At(piece), At(piece + 1));
            var ball = Dot(card, new Vector2(Right(0), Up(0)), 38, Color.Parse("#FF5D68"));
            Vector2 At(int piece) => new(Right(piece / (float)Pieces), Up(easing.At(piece / (float)Pieces)));

            balls.Add((ball, Up(easing.At(1))));
            ball.LocalMoveXTo(Right(1), Seconds, Ease.Linear).With(ball.LocalMoveYTo(Up(1), Seconds, easing)).Wait(0.6f).Loops();
        }
        yield return Watch("they are on their way", Seconds + 0.1f);
        yield return Check("all have arrived", () =>
            balls.TrueForAll(static one => Math.Abs(one.Ball.AnchoredPosition.Y - one.End) < 0.01f)
        );

        static float Right(float part) => -85 + 170 * part;

        static float Up(float part) => -90 + 125 * part;
    }

    /// <summary>Small plates move, turn, jump and shake: each way to put tweens together, and each one that comes back to where it began.</summary>
    public IEnumerable<SceneStep> Sequences()
    {
        var sheet = Sheet.New();
        int cards = 0;
        int rings = 0;

        Toy("Then", -60, toy =>
            toy.LocalMoveXTo(60, 0.4f).Then().LocalMoveYTo(40, 0.4f).Then().LocalMoveTo(new(-60, -40, 0), 0.4f).Loops()
        );
        Toy("With", -60, toy => toy.LocalMoveXTo(60, 0.8f).With().ScaleTo(1.4f, 0.8f).Loops(kind: LoopKind.ThereAndBack));
        Toy("At", -60, toy => toy.LocalMoveXTo(60, 1).At(0.5f, toy.LocalMoveYTo(40, 0.5f)).Wait(0.4f).Loops());
        Toy("Wait", -60, toy => toy.LocalMoveXTo(60, 0.3f).Wait(0.6f).Then().LocalMoveXTo(-60, 0.3f).Wait(0.6f).Loops());
        Toy("Call", -60, toy =>
            toy.LocalMoveXTo(60, 0.5f).Then(() => Recolor(toy)).Then().LocalMoveXTo(-60, 0.5f).Then(() => rings++).Loops()
        );
        Toy("Nested", -60, toy =>
            new Sequence().Then(toy.ScaleTo(1.4f, 0.15f).Loops(4, LoopKind.ThereAndBack)).Then(toy.LocalMoveXTo(60, 0.6f)).Loops()
        );
        Toy("From start", -60, toy => toy.LocalMoveXTo(60, 0.8f).Loops());
        Toy("There, back", -60, toy => toy.LocalMoveXTo(60, 0.8f, Ease.InOutSine).Loops(kind: LoopKind.ThereAndBack));
        Toy("Restart", 0, toy =>
        {
            var pulse = toy.ScaleTo(1.3f, 0.5f, Ease.OutCubic).Then().ScaleTo(1, 0.5f, Ease.InCubic);
            return pulse.OnComplete(pulse.Restart);
        });
        Toy("Delayed", -60, toy => toy.LocalMoveXTo(60, 0.4f).Delayed(0.8f).Then().LocalMoveXTo(-60, 0.4f).Loops());
        Toy("Jump", -60, toy => toy.JumpTo(toy.Position + new Vector3(120, 0, 0), 70, 3, 1.2f, Ease.Linear).Loops());
        Toy("Turn by", 0, toy => toy.TurnBy(new(0, 0, -360), 1, Ease.InOutSine).Wait(0.3f).Loops());
        Toy("Punch scale", 0, toy => toy.PunchScale(new(0.5f, -0.4f, 0), 0.8f).Wait(0.4f).Loops());
        Toy("Punch place", 0, toy => toy.PunchPlace(new(50, 0, 0), 0.8f).Wait(0.4f).Loops());
        Toy("Shake place", 0, toy => toy.ShakePlace(0.8f, new(25, 25, 0), 20).Wait(0.4f).Loops());
        Toy("Shake turn", 0, toy => toy.ShakeRotation(0.8f, new(0, 0, 60), 15).Wait(0.4f).Loops());

        yield return Until("a call has come for the second time", () => rings == 2);
        yield return Do("stop them all", () => Tweens.Kill("toy"));
        yield return Watch("nothing moves", 0.5f);
        yield return Check("no call came late", () => rings == 2);

        void Toy(string name, float x, Func<CanvasRect, Tween> play)
        {
            var card = Card(sheet, name, cards % 4, cards / 4);
            cards++;
            play(Sheet.Picture(card, new Plate(Color.Parse("#FF5D68"), 18, 8, 6), new Vector2(x, -40), new Vector2(70))).Tag("toy");
        }

        static void Recolor(CanvasRect toy)
        {
            var image = toy.Get<Image>()!;
            image.Color = image.Color == Color.White ? Color.Parse("#FFE066") : Color.White;
        }
    }

    /// <summary>One field of a sheet with four columns and five rows, with its name at the top.</summary>
    private static CanvasRect Card(CanvasRect sheet, string name, int column, int row)
    {
        var card = Sheet.Picture(
            sheet,
            new Plate(Color.Parse("#FFF1DC"), 36, 10, 6, gloss: false),
            new Vector2(264 * column - 396, 740 - 370 * row),
            new Vector2(244, 340)
        );
        Sheet.Text(card, name, new Vector2(0, 128), 34);
        return card;
    }

    private static void Stroke(CanvasRect card, Vector2 from, Vector2 to)
    {
        var line = Sheet.Picture(card, null, (from + to) / 2, new Vector2(Vector2.Distance(from, to) + 3, 7));
        line.LocalAngles = new Vector3(0, 0, Vector2.UnitX.SignedAngleTo(to - from));
        line.Get<Image>()!.Color = Color.Parse("#B9A6EE");
    }

    private static CanvasRect Dot(CanvasRect card, Vector2 place, float size, Color color) =>
        Sheet.Picture(card, new Disc(color, 0), place, new Vector2(size));
}
