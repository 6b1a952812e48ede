using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>The way through a pipe, from its corners: how far liquid has to go, and where on it each connector stands.</summary>
public sealed class PipeWay : Component
{
    /// <summary>Hoses count half of their length, too: on the screen liquid runs twice as fast as in the rules.</summary>
    private const float LengthOfUnit = 0.5f;

    /// <summary>Connectors stand at one of so many places of a pipe.</summary>
    private const int Places = 64;

    private static readonly Texture?[] masks = new Texture[Places + 1];

    [Authored] private Vector2[] points;

    static PipeWay() => Runtime.AlsoReset(static () => Array.Clear(masks));

    /// <summary>For the solver.</summary>
    public float PipeLength => Length() * LengthOfUnit;

    /// <summary>From which place each connector of a pipe fills it. A pipe with a liquid of its own fills from its first corner.</summary>
    internal void Describe(Pipe pipe, List<PipeFlowViewHandler.PipeMaskInfo> infos)
    {
        if (pipe.LiquidConverter != LiquidType.None)
            return;
        foreach (var connector in pipe.Connectors)
            infos.Add(new PipeFlowViewHandler.PipeMaskInfo { connectors = [connector], maskTex = Mask(PlaceOf(connector)) });
    }

    private float Length()
    {
        float sum = 0;
        for (int i = 1; i < points.Length; i++)
            sum += Vector2.Distance(points[i - 1], points[i]);
        return sum;
    }

    /// <summary>The nearest place of the way, as a part of the whole.</summary>
    private float PlaceOf(BaseConnector connector)
    {
        var local = Transform.PointToLocal(connector.Transform.Position);
        var at = new Vector2(local.X, local.Y);
        var (nearest, place, passed) = (float.MaxValue, 0f, 0f);
        for (int i = 1; i < points.Length; i++)
        {
            var piece = points[i] - points[i - 1];
            float part = Math.Clamp(Vector2.Dot(at - points[i - 1], piece) / piece.LengthSquared(), 0, 1);
            float distance = Vector2.Distance(at, points[i - 1] + piece * part);
            if (distance < nearest)
                (nearest, place) = (distance, passed + piece.Length() * part);
            passed += piece.Length();
        }
        return place / passed;
    }

    /// <summary>How far each point of a pipe is from a place in it: liquid that comes in there runs to both sides.</summary>
    private static Texture? Mask(float place)
    {
        int at = (int)MathF.Round(place * Places);
        return at == 0 ? null : masks[at] ??= Paint(at / (float)Places);
    }

    private static Texture Paint(float place)
    {
        const int Rows = 256;
        const int Columns = 2;
        var pixels = new ColorBytes[Columns * Rows];
        for (int i = 0; i < pixels.Length; i++)
        {
            float at = (i / Columns + 0.5f) / Rows;
            byte way = (byte)MathF.Round(255 * Math.Abs(at - place) / Math.Max(place, 1 - place));
            pixels[i] = new ColorBytes(way, way, way, 255);
        }
        return new Texture(Columns, Rows, pixels);
    }
}
