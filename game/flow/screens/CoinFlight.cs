using Kvor.Services;
using Modules.UiKit;

namespace Quellan.Game;

/// <summary>Coins that fan out of a sum and dive into the player's counter, one after another.</summary>
public sealed class CoinFlight : Component
{
    [Service] private ISoundsService sounds;

    private static readonly string[] notes = ["coin01", "coin02", "coin03", "coin04", "coin05", "coin06"];

    [Authored]
    private CanvasRect coin;

    [Authored]
    private FlyCounter counter;

    [Authored]
    private int count = 8;

    [Authored]
    private float spread = 190;

    /// <summary>The last one does what comes next.</summary>
    public void Fly(int sum, Action then)
    {
        int coins = Math.Min(count, sum);
        if (coins <= 0)
            then();
        for (int i = 0; i < coins; i++)
        {
            int worth = sum * (i + 1) / coins - sum * i / coins;
            bool isLast = i == coins - 1;
            string note = notes[i % notes.Length];
            Send(i / (float)coins * MathF.Tau, i * 0.05f, Arrive);

            void Arrive()
            {
                sounds.Play(note);
                counter.Add(worth);
                if (isLast)
                    Tween.After(0.25f, then).EndsWith(this);
            }
        }
    }

    private void Send(float angle, float delay, Action arrive)
    {
        var one = coin.Copy(Transform);
        one.Owner.IsActive = true;
        var aside = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * spread;
        one.SlideTo(one.AnchoredPosition + aside, 0.26f, Ease.OutCubic)
            .Delayed(delay)
            .Then(() => Dive(one, arrive))
            .Unscaled()
            .EndsWith(this);
    }

    /// <summary>Up later than aside: that makes a bow.</summary>
    private void Dive(CanvasRect one, Action arrive)
    {
        var seat = counter.Seat;
        one.MoveXTo(seat.X, 0.42f, Ease.InQuad)
            .With(one.MoveYTo(seat.Y, 0.42f, Ease.InCubic))
            .Then(arrive)
            .Then(one.Owner.Destroy)
            .Unscaled()
            .EndsWith(this);
    }
}
