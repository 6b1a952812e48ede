namespace Modules.Corvex.Ioc;

/// <summary>
/// Services whose factories ask for each other without end. No plan shows that, only the stack does: on the way out this collects
/// who took part, and ends as the usual error as soon as the circle is closed.
/// </summary>
internal sealed class EndlessCreation(Type type) : InvalidOperationException(CallSiteChain.Describe([], type))
{
    private readonly List<Type> between = [];

    /// <summary>Called by each creation that it passes, innermost first.</summary>
    public void Pass(Type outer)
    {
        if (outer == type)
            throw new InvalidOperationException(CallSiteChain.Describe([outer, .. between], type));
        between.Insert(0, outer);
    }
}
