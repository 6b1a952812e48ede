using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>How liquid finds its way: from pipe to pipe, the nearest first, and the same way when it runs dry.</summary>
public sealed partial class WaterEffectController
{
    private readonly PriorityQueue<float, PipeInfo> pipeQueue = new();

    /// <summary>Pipes that the running pass has reached.</summary>
    private readonly HashSet<Pipe> cachedPipes = [];

    /// <summary>Connectors that the last fill has reached.</summary>
    private readonly HashSet<BaseConnector> cachedConnectors = [];

    /// <summary>When the liquid that is in a pipe has come, or will come, to its other end.</summary>
    private readonly Dictionary<Pipe, double> arrivals = [];

    /// <summary>A segment fills itself before anybody has done anything: nothing of it is heard.</summary>
    private bool isBeginning = true;

    /// <summary>Where the last drain began.</summary>
    private BaseConnector? disconnectedConnector;

    /// <summary>How many there have been.</summary>
    private int passes;

    private void Fill()
    {
        if (InitialConnector is { } initial && GetPipeByConnector(initial) is { } start)
            RunPass(start, isRemoving: false);
    }

    private void Drain(BaseConnector from)
    {
        if (GetPipeByConnector(from) is not { } start)
            return;
        disconnectedConnector = from;
        foreach (var connector in start.Connectors)
        {
            if (playground.IsInSand)
                activeLiquidTypes.Remove(connector.Liquid);
            connector.Liquid = LiquidType.None;
        }
        RunPass(start, isRemoving: true);
    }

    private void RunPass(Pipe start, bool isRemoving)
    {
        passes++;
        cachedPipes.Clear();
        cachedPipes.Add(start);
        pipeQueue.Enqueue(0, new PipeInfo(start, start, 0));
        for (int order = 0; pipeQueue.Dequeue() is { currentPipe: not null } next; order++)
        {
            next.currentPipe.PipeView?.Order = isBeginning ? -1 : order - 1;
            Reach(next.currentPipe, next.previousPipe, next.distance, isRemoving);
        }
    }

    /// <summary>Liquid, or the end of it, comes to a pipe from the one before it.</summary>
    private void Reach(Pipe pipe, Pipe previous, float distance, bool isRemoving)
    {
        bool isStart = pipe == previous;

        // In a pipe that has the same liquid already the way counts from its front. If that is through, the pipe adds nothing.
        float way = pipe.LiquidInPipe == previous.LiquidInPipe ? LeftToGo(pipe) : distance + pipe.Length;
        if (isRemoving && isStart)
            way = pipe.Length;
        foreach (var neighbour in pipe.NearPipes)
            if (cachedPipes.Add(neighbour))
                pipeQueue.Enqueue(way, new PipeInfo(neighbour, pipe, way));

        var liquid =
            isRemoving ? LiquidType.None
            : pipe.LiquidConverter != LiquidType.None ? pipe.LiquidConverter
            : previous.LiquidInPipe;
        var entry =
            !isStart ? previous.GetNearConnector(pipe)
            : isRemoving ? disconnectedConnector
            : InitialConnector;
        bool isNew = pipe.LiquidInPipe != liquid;
        if (entry is not null && (isNew || isStart || (pipe is ConverterPipe && LeftToGo(pipe) == 0)))
            Show(pipe, entry, liquid, distance);
        if (isRemoving)
            arrivals.Remove(pipe);
        else if (isNew && !isStart)
        {
            arrivals[pipe] = Time.UnscaledNow + way / waterSpeed;
            if (!isBeginning)
                HearFlow(way / waterSpeed);
        }

        foreach (var connector in pipe.Connectors)
        {
            connector.Liquid = liquid;
            if (!isRemoving)
                cachedConnectors.Add(connector);
            if (connector.IsConnected)
                StopPouring(connector);
            else if (isRemoving)
                TryRemoveWaterEffect(connector, way / waterSpeed);
            else
                StartPouring(connector, way / waterSpeed);
            After(way / waterSpeed, () => CheckFinal(connector, liquid));
        }
    }

    /// <summary>How far the liquid in a pipe still is from the other end.</summary>
    private float LeftToGo(Pipe pipe) =>
        arrivals.TryGetValue(pipe, out double arrival) ? (float)Math.Max(0, arrival - Time.UnscaledNow) * waterSpeed : 0;

    /// <param name="previousPipe">From which the liquid comes; the pipe itself where the pass begins.</param>
    /// <param name="distance">How far the liquid has come when it gets there.</param>
    public readonly record struct PipeInfo(Pipe currentPipe, Pipe previousPipe, float distance);
}
