namespace Modules.Builder;

/// <summary>Somebody who lives in what is built, and is glad about each new look.</summary>
public sealed class BuilderCharacterAnimations : Component
{
    public static readonly int[] PositiveReactions = [Animator.Parameter("Best_00"), Animator.Parameter("Best_01"), Animator.Parameter("Best_02")];
    public static readonly int Idle = Animator.Parameter("Idle");

    /// <summary>Of all characters: nobody does what another one has just done.</summary>
    private static int latestPositive = -1;

    private Animator characterAnimator = null!;

    static BuilderCharacterAnimations() => Runtime.AlsoReset(static () => latestPositive = -1);

    private static BuilderEvents Events => BuilderService.Service!.Events;

    public void PlayRandomPositive()
    {
        var others = Array.FindAll(PositiveReactions, static reaction => reaction != latestPositive);
        latestPositive = others[Chance.Between(0, others.Length)];
        characterAnimator.SetTrigger(latestPositive);
    }

    public bool DoesParentItemGroupMatch(string itemId) => GetAbove<ItemGroup>(evenInactive: true)?.ItemId == itemId;

    protected override void Created() =>
        characterAnimator = GetBelow<Animator>(evenInactive: true) ?? throw new InvalidOperationException($"{this} has nobody to move: it needs an {nameof(Animator)}.");

    protected override void Enabled()
    {
        PlayRandomPositive();
        Events.ItemVariantPreviewed += BuilderEvents_OnItemVariantPreviewed;
        Events.ItemUnlocked += BuilderEvents_OnItemUnlocked;
    }

    protected override void Disabled()
    {
        Events.ItemVariantPreviewed -= BuilderEvents_OnItemVariantPreviewed;
        Events.ItemUnlocked -= BuilderEvents_OnItemUnlocked;
    }

    private void BuilderEvents_OnItemVariantPreviewed(BuilderEvents.ItemVariantPreviewInfo info) => Rejoice(info.itemId);

    private void BuilderEvents_OnItemUnlocked(BuilderEvents.ItemUnlockInfo info) => Rejoice(info.itemId);

    private void Rejoice(string itemId)
    {
        if (DoesParentItemGroupMatch(itemId))
            PlayRandomPositive();
    }
}
