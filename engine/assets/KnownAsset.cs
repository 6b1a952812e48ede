namespace Engine;

/// <summary>An asset that was asked for. Once it was let go it is known as long as somebody holds it, and whoever asks for it has it held again.</summary>
internal sealed class KnownAsset(EngineObject asset)
{
    private readonly WeakReference loose = new(asset);
    private EngineObject? held = asset;

    public EngineObject? Thing => held ??= (EngineObject?)loose.Target;

    /// <summary>False when it has gone already.</summary>
    public bool Loosen()
    {
        held = null;
        return loose.IsAlive;
    }
}
