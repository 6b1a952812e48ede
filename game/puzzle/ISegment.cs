namespace Quellan.Pipes;

/// <summary>What the things in a puzzle know of their segment.</summary>
public interface ISegment
{
    /// <summary>What its people do and feel, for two seconds.</summary>
    /// <param name="onComplete">Called then, unless something else has moved them.</param>
    void SetCharacters(CharactersState state, Action? onComplete = null);
}

/// <summary>A segment that leads liquid to outlets.</summary>
public interface IPipeSegment : ISegment
{
    event Action? OnComplete;

    bool WasSegmentCompletedSuccessfully { get; }

    /// <summary>Where the liquid begins its way. Funnels change it.</summary>
    BaseConnector? InitConnector { get; set; }

    /// <summary>Parent of the segment's loose liquid.</summary>
    Transform LiquidContainer { get; }

    bool IsOutlet(BaseConnector connector);
}
