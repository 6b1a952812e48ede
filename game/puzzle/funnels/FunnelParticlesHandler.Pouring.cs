namespace Quellan.Pipes;

/// <summary>What was caught pours out again at the ends of the route.</summary>
public sealed partial class FunnelParticlesHandler
{
    /// <summary>One group for each open end, which take turns.</summary>
    private readonly List<List<LiquidSource>> liquidOutputs = [];

    private const float SwallowDelay = 0.035f;

    private bool isSwallowing;
    private int currentOutput;
    private double emptyTime;
    private Tween? deletionTween;

    public void AddOutputs(List<LiquidSource> outputs)
    {
        liquidOutputs.Add(outputs);
        if (isFull && deletionTween is null)
            TransferNextParticles();
    }

    /// <summary>An end was closed or runs dry: nothing pours out there any more.</summary>
    public void RemoveOutputs(List<LiquidSource> outputs) => liquidOutputs.RemoveAll(group => outputs.Contains(group[0]));

    /// <summary>What is in the neck runs off down the pipe, and more comes after it: the sand above is seen to run dry.</summary>
    public void Swallow()
    {
        isSwallowing = true;
        Tween.After(SwallowDelay, SwallowLowest).Loops().For(this).EndsWith(this);
    }

    private void SwallowLowest()
    {
        LiquidParticle? lowest = null;
        foreach (var drop in particles)
            if (drop.Exists() && (lowest is null || drop.Transform.Position.Y < lowest.Transform.Position.Y))
                lowest = drop;
        if (lowest is null)
            return;
        particles.Remove(lowest);
        lowest.DisableParticle();
    }

    private void TransferNextParticles()
    {
        if (liquidOutputs.Count == 0 || !isFull || Funnel.IsFinalFunnelActive)
        {
            StopPouring();
            return;
        }
        if (particles.Count > 0)
        {
            var group = liquidOutputs[currentOutput % liquidOutputs.Count];
            TransferParticle(group[Chance.Between(0, group.Count)]);
            currentOutput = (currentOutput + 1) % liquidOutputs.Count;
        }
        else if (Time.UnscaledNow > emptyTime + disableFunnelDelay)
        {
            StopTransfer();
            return;
        }
        // One call that comes again and again: a new one for each drop would cost memory.
        deletionTween ??= Tween.After(deleteParticleDelay, TransferNextParticles).Loops().EndsWith(this);
    }

    private void TransferParticle(LiquidSource targetSource)
    {
        var drop = particles[0];
        countsByType[(int)drop.Liquid]--;
        // Its collider comes to life again elsewhere: by then it must not count as caught.
        particles.RemoveAt(0);
        targetSource.TransferParticle(drop);
        if (particles.Count == 0)
            emptyTime = Time.UnscaledNow;
    }

    private void StopTransfer()
    {
        if (!isFull)
            return;
        liquidOutputs.Clear();
        StopPouring();
        isFull = false;
        OnEmpty.Raise();
    }

    private void StopPouring()
    {
        deletionTween.Kill();
        deletionTween = null;
    }
}
