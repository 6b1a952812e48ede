using System.Globalization;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Plays a written network without a picture and tells what happens in it: <c>"1.50  Tub fills with Water"</c>.</summary>
public sealed class FlowTimeline
{
    /// <summary>Half a physics step: nothing is told more than a hundredth of a second late.</summary>
    private const double Frame = 0.01;

    /// <summary>One change may be worked out several times, which is no news.</summary>
    private readonly List<string> lines = [];
    private readonly Dictionary<BaseConnector, LiquidType> pouring = [];

    /// <summary>Of the first route; nothing happens before.</summary>
    private double? start;

    private FlowTimeline() { }

    private double Now => Time.UnscaledNow - start ?? 0;

    /// <summary>Begins with the first route of the liquid.</summary>
    public static string Of(NetworkText text, float seconds)
    {
        var timeline = new FlowTimeline();
        timeline.Run(text, seconds);
        return string.Join('\n', timeline.lines);
    }

    private void Run(NetworkText text, float seconds)
    {
        var network = new PipeNetwork(text);
        network.Solver.OnFinalPipeConnected += outlet => Tell($"{PipeOf(outlet)} reports {outlet.Liquid}");
        foreach (var pipe in network.Controller.ConnectedPipes)
            pipe.Get<FlowRecorder>()!.Told += Tell;
        var moments = new Queue<NetworkText.Moment>(text.Moments.OrderBy(static moment => moment.Time));
        for (double end = Time.UnscaledNow + seconds; Time.UnscaledNow < end;)
        {
            FrameLoop.Run(Frame);
            TellPouring(network.Controller.ConnectedPipes);
            while (start is not null && moments.TryPeek(out var next) && Now >= next.Time - Frame / 2)
                network.Do(moments.Dequeue());
        }
        network.Root.DestroyNow();
    }

    private void TellPouring(List<Pipe> pipes)
    {
        foreach (var pipe in pipes)
            foreach (var end in pipe.Connectors)
            {
                var before = pouring.GetValueOrDefault(end);
                // The last drops of a pipe that runs dry still pour.
                var liquid =
                    !end.IsPouring ? LiquidType.None
                    : end.Liquid == LiquidType.None ? before
                    : end.Liquid;
                if (liquid == before)
                    continue;
                pouring[end] = liquid;
                Tell(liquid == LiquidType.None ? $"{pipe.Name} stops pouring" : $"{pipe.Name} pours {liquid}");
            }
    }

    private void Tell(string news)
    {
        start ??= Time.UnscaledNow;
        string line = string.Create(CultureInfo.InvariantCulture, $"{Now:0.00}  {news}");
        if (!lines.Contains(line))
            lines.Add(line);
    }

    private static string PipeOf(BaseConnector connector) => connector.GetAbove<Pipe>()?.Name ?? connector.Name;
}
