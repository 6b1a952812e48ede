namespace Engine;

/// <summary>Something in a content file is wrong.</summary>
internal sealed class ContentFault(ContentNode node, string text) : Exception($"{node.Place}: {text}")
{
    /// <summary>See <see cref="SecondFault"/>.</summary>
    public bool IsSecond { get; init; }
}

/// <summary>All that is wrong in a content file.</summary>
internal sealed class ContentFaults(IReadOnlyList<ContentFault> faults) : Exception(string.Join(Environment.NewLine, faults.Select(static fault => fault.Message)))
{
    public IReadOnlyList<ContentFault> Faults { get; } = faults;
}
