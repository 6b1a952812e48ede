using System.Runtime.InteropServices;

namespace Quellan.Pipes;

/// <summary>Sums on rows of points.</summary>
public sealed partial class ElasticRopeController
{
    /// <summary>The same way with as many points at even distances.</summary>
    public static void Uniform(List<Vector4> line, List<Vector4> even, out float oneSegLength)
    {
        oneSegLength = Length(line) / (line.Count - 1);
        even.Clear();
        even.Add(line[0]);
        int segment = 0;
        float used = 0;
        for (int i = 1; i < line.Count - 1; i++)
        {
            float left = oneSegLength;
            float length = Vector4.Distance(line[segment], line[segment + 1]);
            // Rounding must not lead beyond the last point.
            while (left > (1 - used) * length && segment + 2 < line.Count)
            {
                left -= (1 - used) * length;
                segment++;
                used = 0;
                length = Vector4.Distance(line[segment], line[segment + 1]);
            }
            if (length > 0)
                used = Math.Min(1, used + left / length);
            even.Add(Vector4.Lerp(line[segment], line[segment + 1], used));
        }
        even.Add(line[^1]);
    }

    /// <summary>Point by point from one line towards another. The result may be one of the two.</summary>
    public static void LerpLines(List<Vector4> lineA, List<Vector4> lineB, float lerpFactor, List<Vector4> result)
    {
        CollectionsMarshal.SetCount(result, lineA.Count);
        for (int i = 0; i < lineA.Count; i++)
            result[i] = Vector4.Lerp(lineA[i], lineB[i], lerpFactor);
    }

    /// <summary>Pushes inner points that came too near to the others apart, to where they would stand on a straight line.</summary>
    public static List<Vector4> BlowPoints(List<Vector4> line, float normalSegLength, float factor)
    {
        List<Vector4> blown = [.. line];
        for (int i = 2; i < line.Count - 2; i++)
        {
            var sum = Vector4.Zero;
            int count = 0;
            for (int other = 0; other < line.Count; other++)
            {
                var way = line[i] - line[other];
                float distance = Math.Abs(i - other) * normalSegLength;
                if (other == i || way.Length() >= distance)
                    continue;
                sum += line[other] + way.Normalized * distance;
                count++;
            }
            if (count > 0)
                blown[i] = Vector4.Lerp(line[i], sum / count, factor);
        }
        return blown;
    }

    private static float Length(List<Vector4> line)
    {
        float length = 0;
        for (int i = 1; i < line.Count; i++)
            length += Vector4.Distance(line[i - 1], line[i]);
        return length;
    }
}
