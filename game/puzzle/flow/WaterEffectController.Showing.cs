using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Pipes are seen to fill and to run dry when the liquid gets there, or the end of it.</summary>
public sealed partial class WaterEffectController
{
    /// <summary>What is still to come to each pipe, in its order.</summary>
    private readonly Dictionary<Pipe, List<Coming>> pipeTweens = [];

    /// <summary>Seconds between the news that liquid is nearly there and its arrival.</summary>
    private const float Warning = 0.3f;

    /// <summary>Seconds until people have seen where it goes.</summary>
    private const float Notice = 0.3f;

    private Way front;

    /// <summary>The liquid that runs on right now, and everybody watches.</summary>
    public Vector3? Front => Time.UnscaledNow < front.End ? Vector3.Lerp(front.To, front.From, (float)((front.End - Time.UnscaledNow) / front.Seconds)) : null;

    private bool IsAwaited(Pipe pipe) => pipeTweens.TryGetValue(pipe, out var fronts) && fronts.Count > 0;

    /// <param name="liquid">None: it runs dry.</param>
    private void Show(Pipe pipe, BaseConnector entry, LiquidType liquid, float distance)
    {
        if (!pipeTweens.TryGetValue(pipe, out var fronts))
            pipeTweens[pipe] = fronts = [];
        // What was to come later never will. What is nearer has left already, and still comes.
        double due = Time.UnscaledNow + distance / waterSpeed;
        while (fronts is [.., var last] && last.Due >= due)
        {
            last.Arrival.Kill();
            fronts.RemoveAt(fronts.Count - 1);
        }
        if (distance <= float.Epsilon)
        {
            // What was due in this very frame has not had its turn yet, and must not come after this.
            foreach (var late in fronts.ToArray())
                late.Arrival.Complete();
            AnimatePipe(entry, pipe, liquid);
        }
        else
            fronts.Add(new Coming(due, After(distance / waterSpeed, Arrive)));

        void Arrive()
        {
            fronts.RemoveAt(0);
            AnimatePipe(entry, pipe, liquid);
        }
    }

    private void AnimatePipe(BaseConnector entry, Pipe pipe, LiquidType liquid)
    {
        bool isRemoving = liquid == LiquidType.None;
        // It was cut off before anything came: there is nothing to be seen.
        if (isRemoving && !pipe.HasActiveWaterFlow)
            return;
        // A last gulp, cut off on its way, is no reason for a tank to rejoice.
        if (pipe is Pump && pipe.LiquidInPipe != liquid)
            return;
        float seconds = pipe.Length / waterSpeed;
        var outlet = pipe.Connectors.Find(finalConnectors.ContainsKey);
        if (isRemoving)
        {
            pipe.PipeView?.ReleasePipe(entry, seconds);
            if (outlet is not null)
                OnFinalComing.Raise(outlet, LiquidType.None);
        }
        else
        {
            pipe.PipeView?.FillPipe(entry, liquid, seconds);
            var exit = pipe.Connectors.Find(connector => connector != entry) ?? entry;
            front = new Way(entry.Transform.Position, exit.Transform.Position, Time.UnscaledNow + seconds, seconds);
            if (outlet is not null)
            {
                After(Math.Min(Notice, seconds / 2), () => TellIfItStillRuns(OnFinalComing));
                After(Math.Max(0, seconds - Warning), () => TellIfItStillRuns(OnFinalNear));
            }
        }
        if (pipe is Pump tank)
            tank.SetWaterFlowActivity(!isRemoving, liquid);
        else
            pipe.HasActiveWaterFlow = !isRemoving;

        void TellIfItStillRuns(Action<BaseConnector, LiquidType>? news)
        {
            if (outlet!.Liquid == liquid)
                news?.Invoke(outlet, liquid);
        }
    }

    private readonly record struct Coming(double Due, Tween Arrival);

    private readonly record struct Way(Vector3 From, Vector3 To, double End, float Seconds);
}
