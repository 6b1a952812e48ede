namespace Modules.Builder;

/// <summary>Hears the calls of clips that were made for judges, where nobody is judged.</summary>
public sealed class JudgeAnimationEventSilencer : Component
{
    public void BestEnd() { }

    public void GoodEnd() { }

    public void BadEnd() { }
}
