namespace Modules.General;

/// <summary>The id by which advertisers know this installation.</summary>
public interface IAdvertisingIdentifier
{
    /// <param name="callback">Always called: at once where the id is known, otherwise later on the main thread.</param>
    /// <param name="shouldResetCachedId">Ask the system anew.</param>
    void GetAdvertisingIdentifier(Action<string>? callback, bool shouldResetCachedId);

    /// <param name="delay">Milliseconds between two looks at whether the answer has come.</param>
    /// <inheritdoc cref="GetAdvertisingIdentifier"/>
    Task<string> GetAdvertisingIdentifierAsync(int delay, bool shouldResetCachedId);
}

/// <summary>Services of a store that has ids of its own. A build for it registers them.</summary>
public interface IHuaweiServices
{
    string? GetAdvertisingIdentifier();
}
