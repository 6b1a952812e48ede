using Modules.Builder;

namespace Kvor.Town;

/// <summary>What happens in town by itself: a building stirs, the next one shows its trick, neighbours are glad about a new one, and the cannon of its place greets it.</summary>
public sealed class TownLife : Component
{
    private const float StirPause = 3;
    private const float SleepsAfter = 60;

    /// <summary>When a new building has landed.</summary>
    private const float JoyAfter = 0.7f;

    private readonly List<TownToy> toys = [];
    private readonly List<Resident> residents = [];
    private readonly List<CannonAnimation> cannons = [];
    private BuilderController town = null!;
    private CustomItemGroup? next;
    private float stirsIn = StirPause;
    private bool stirsOnly;
    private float untouched;

    private static IBuilderService Builder => BuilderService.Service!;

    protected override void Created() => town = Get<BuilderController>()!;

    protected override void Enabled()
    {
        Builder.Events.BuilderShowed += MarkNext;
        Builder.Events.ItemPreviewStarted += ClearPlot;
        Builder.Events.ItemUnlocked += Celebrate;
        Builder.Events.TouchBegan += WakeAll;
        untouched = 0;
    }

    protected override void Disabled()
    {
        Builder.Events.BuilderShowed -= MarkNext;
        Builder.Events.ItemPreviewStarted -= ClearPlot;
        Builder.Events.ItemUnlocked -= Celebrate;
        Builder.Events.TouchBegan -= WakeAll;
        Tweens.Kill(this);
    }

    protected override void Update()
    {
        if ((stirsIn -= Time.Frame) < 0)
            StirOne();
        float before = untouched;
        untouched += Time.Frame;
        if (before < SleepsAfter && untouched >= SleepsAfter)
            ForResidents(town.Transform, static resident => resident.Sleep());
    }

    /// <summary>One of those that the player sees: never two at once.</summary>
    private void StirOne()
    {
        stirsIn = StirPause;
        GetBelow(toys);
        toys.RemoveAll(toy => !toy.CanStir || !IsSeen(toy.Transform.Position));
        if (toys.Count == 0)
            return;
        var toy = toys[Chance.Between(0, toys.Count)];
        stirsOnly = !stirsOnly;
        if (stirsOnly)
            toy.Stir();
        else
            toy.Touch(isQuiet: true);
    }

    private bool IsSeen(Vector3 place) => town.BuilderCamera.WorldToViewport(place) is { X: > 0 and < 1, Y: > 0 and < 1 };

    private void MarkNext()
    {
        next?.IsNext = false;
        next = Builder.UnlockService.FindNextItemDataToUnlock() is { } item
            && town.QueryItem(item.Id) is { } found
            && Builder.UnlockService.IsLocationUnlocked(found.parentLocationController.LocationId)
                ? found.itemGroup as CustomItemGroup
                : null;
        next?.IsNext = true;
    }

    private void ClearPlot(string itemId) => next?.IsNext = false;

    private void Celebrate(BuilderEvents.ItemUnlockInfo info)
    {
        if (town.QueryItem(info.itemId) is { } built)
            Tween.After(JoyAfter, () => Greet(built.parentLocationController)).Unscaled(false).Tag(this);
    }

    private void Greet(LocationController place)
    {
        ForResidents(place.Transform, static resident => resident.Rejoice());
        place.GetBelow(cannons);
        foreach (var cannon in cannons)
            cannon.PlayShotAnimations(null);
        MarkNext();
    }

    private void WakeAll()
    {
        if (untouched >= SleepsAfter)
            ForResidents(town.Transform, static resident => resident.WakeUp());
        untouched = 0;
    }

    private void ForResidents(Transform place, Action<Resident> act)
    {
        place.GetBelow(residents);
        foreach (var resident in residents)
            act(resident);
    }
}
