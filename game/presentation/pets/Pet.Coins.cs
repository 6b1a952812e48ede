/*
 * Brings hidden coins to light after a delay, in one of two ways, both working through the list
 * that BringCoins fills. PutCoins leaves the movement to the physics step, which chases one coin
 * after another; ShootCoins crosses the picture in a tween and fires at coins in order of height.
 * Both end in FlyAway, which switches Owner off once the flight is over. ComeBackToCheer does
 * nothing unless BringCoins has stored the home first.
 */
using Modules.General;
using Quellan.Level;

// It brings the hidden coins of a segment: it carries them there, or shoots them from above.
public sealed partial class Pet
{
    private const float PutDistance = 2;
    private const float DiveHeight = 12;

    private static readonly int shoot = Animator.Parameter("Shoot");

    private static readonly List<string> soundsList = ["pet_moving_0", "pet_moving_1", "pet_moving_2", "pet_moving_3"];

    private readonly List<LevelCollectible> coinsToCollect = [];
    /// <summary>
    /// Already off the list, but still hidden until FlyToNextCoin is called again on arrival.
    /// </summary>
    private LevelCollectible? targetCoin;
    private float shootStartOffset;
    private float shootVfxSpeed;
    private float flyPower;
    private bool isPetOnTop;

    /// <summary>Beside its owner, before it set out.</summary>
    private (Vector3 Place, Vector3 Scale)? home;

    /// <param name="firstTime">The first pet of a player takes its time.</param>
    public void BringCoins(List<LevelCollectible> coins, bool firstTime)
    {
        // Only the first call stores the place, because by a later one the pet may already be away
        // from it.
        home ??= (Transform.LocalPosition, Transform.LocalScale);
        Transform.Position = Transform.Position with { Z = Data.CollectZOffset };
        // Far from a coin this gives a top speed of 0.02 times FlightSpeed a step: 0.8 of the pull
        // is applied, and a damping of 0.95 lets speed build up to 20 times that.
        flyPower = Data.FlightSpeed * 0.00125f;
        physicPoint.damping = 0.95f;
        coinsToCollect.Clear();
        coinsToCollect.AddRange(coins.Where(static coin => coin.Hidden));
        Action begin = firstTime && Data.FirstTimePutCoins ? PutCoins : ShootCoins;
        Tween.After(Data.CollectStartDelay * (firstTime ? 2 : 1), begin).Unscaled().EndsWith(this);
        if (soundsList.RandomObject() is { } sound)
            sounds.Play(sound);
    }

    /// <summary>Wherever its coins have led it: it dives down to its owner, and is glad with him.</summary>
    /// <param name="aside">From its usual place.</param>
    public void ComeBackToCheer(Vector3 aside)
    {
        if (home is not { } beside)
            return;
        // A copy is moved, so that one call's aside does not add up with the next.
        beside.Place += aside;
        // A flight left running would go on moving the pet, and switch Owner off at its end.
        Tweens.Kill(this);
        Tweens.Kill(Transform);
        state = PetState.None;
        if (!Owner.IsActive)
            Transform.LocalPosition = beside.Place + new Vector3(0, DiveHeight, 0);
        Owner.IsActive = true;
        Transform.LocalScale = beside.Scale;
        StartTrailVfx();
        Transform.LocalMoveTo(beside.Place, 0.5f, Ease.OutCubic)
            .Then(() =>
            {
                StopTrailVfx();
                Cheer();
            })
            .EndsWith(this);
    }

    private void PutCoins()
    {
        state = PetState.PuttingCoins;
        // Chase copies this point to the Transform, so a stale one would make the pet jump.
        physicPoint.position = Transform.Position;
        FlyToNextPoint();
    }

    private void FlyToNextCoin()
    {
        targetCoin?.Hidden = false;
        // The nearest is picked from where the pet is now; an empty list gives null, which ends
        // the round.
        targetCoin = coinsToCollect.MinBy(coin => Vector3.Distance(coin.Transform.Position, Transform.Position));
        if (targetCoin is null)
        {
            state = PetState.None;
            FlyAway(shouldGoUp: true);
            return;
        }
        coinsToCollect.Remove(targetCoin);
        flyAroundNextPoint = targetCoin.Transform.Position with { Z = Transform.Position.Z };
    }

    private void ShootCoins()
    {
        state = PetState.ShootingCoins;
        (shootStartOffset, shootVfxSpeed) = (Data.ShootStartOffset, Data.ShootVfxSpeed);
        isPetOnTop = GameCamera?.WorldToViewport(Transform.Position).Y > 0.5f;
        // Coins come in the order in which they are passed: going down, heights 1, 3, 2 become 3,
        // 2, 1.
        coinsToCollect.Sort((one, other) => (isPetOnTop ? -1 : 1) * one.Transform.Position.Y.CompareTo(other.Transform.Position.Y));
        FlyAway(shouldGoUp: !isPetOnTop);
    }

    private void FlyAway(bool shouldGoUp)
    {
        if (GameCamera is not { } camera)
            return;
        var target = camera.ViewportToWorld(new Vector3(0.5f, shouldGoUp ? 1.5f : -0.5f, 0)) with { Z = Transform.Position.Z };
        var scale = Transform.LocalScale;
        Transform.LocalScale = scale with { X = MathF.Abs(scale.X) * (Transform.Position.X < target.X ? -1 : 1) };
        float seconds = Vector3.Distance(Transform.Position, target) / Data.FlightSpeed;
        StartTrailVfx();
        this.MoveXTo(target.X, seconds).EndsWith(this);
        this.MoveYTo(target.Y, seconds, Ease.InSine)
            .OnUpdate(ShootWhatIsNear)
            .OnComplete(() =>
            {
                StopTrailVfx();
                Owner.IsActive = false;
            })
            .EndsWith(this);
    }

    /// <summary>
    /// Runs on each update of the flight and deals with at most one coin, the first in the list.
    /// After PutCoins the list is empty, so nothing is shot.
    /// </summary>
    private void ShootWhatIsNear()
    {
        if (coinsToCollect.Count == 0)
            return;
        var coin = coinsToCollect[0];
        float above = Transform.Position.Y - coin.Transform.Position.Y;
        if (isPetOnTop ? above >= shootStartOffset : above <= shootStartOffset)
            return;
        coinsToCollect.RemoveAt(0);
        Get<Animator>()?.SetTrigger(shoot);
        if (Data.ShootVfx is not { } template)
        {
            coin.Hidden = false;
            return;
        }
        var star = template.Copy(playground.LevelRoot);
        star.Transform.Position = Transform.Position;
        star.Transform
            .MoveTo(coin.Transform.Position, Vector3.Distance(coin.Transform.Position, Transform.Position) / shootVfxSpeed)
            .OnComplete(() =>
            {
                coin.Hidden = false;
                star.Destroy();
            })
            .EndsWith(coin);
    }
}
