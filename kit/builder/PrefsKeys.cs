namespace Modules.Builder;

/// <summary>Under which keys the town remembers what. Players' files hold them: never change one.</summary>
public static class PrefsKeys
{
    public static class Builder
    {
        public const string Prefix = "builder_";
        public const string ItemUnlockedPrefix = Prefix + "item_unlocked";
        public const string LocationUnlockedPrefix = Prefix + "location_unlocked";
        public const string LocationQueuedPrefix = Prefix + "location_queued";
        public const string FreeLookTutorialShowed = Prefix + "free_look_tutorial_showed";
    }

    public static class Decor
    {
        public const string QuantityUnlocked = "decor_quantity_unlocked";
        public const string IsNewObjects = "is_new_objects";
    }
}
