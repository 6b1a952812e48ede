using System.Globalization;

namespace Modules.Corvex;

/// <summary>
/// A dotted version number of any length. It keeps its text as written, so 1.02 is not 1.2, and it has a total order: 1.02 &lt; 1.2 &lt; 1.2.0 &lt; 1.10.
/// </summary>
public sealed class ExtendedVersion : ICloneable, IComparable, IComparable<ExtendedVersion>, IEquatable<ExtendedVersion>
{
    private const char Separator = '.';

    private readonly int[] numbers;
    private readonly string[] parts;
    private string? text;

    public ExtendedVersion(params int[] versionNumbers)
    {
        if (versionNumbers.Length == 0)
            throw new ArgumentException("At least one version number must be specified!");
        foreach (int number in versionNumbers)
            if (number < 0)
                throw new ArgumentOutOfRangeException(nameof(versionNumbers), $"Negative version numbers like {number} are not allowed!");
        numbers = [.. versionNumbers];
        parts = Array.ConvertAll(numbers, number => number.ToString(CultureInfo.InvariantCulture));
    }

    public ExtendedVersion(string version)
    {
        if (string.IsNullOrWhiteSpace(version))
            throw new ArgumentException("Empty version string is not allowed!");
        parts = version.Split(Separator);
        numbers = Array.ConvertAll(parts, Parse);
    }

    public string StringRepresentation => text ??= string.Join(Separator, parts);

    public static bool operator ==(ExtendedVersion? a, ExtendedVersion? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(ExtendedVersion? a, ExtendedVersion? b) => !(a == b);

    public static bool operator <(ExtendedVersion v1, ExtendedVersion v2)
    {
        ArgumentNullException.ThrowIfNull(v1);
        return v1.CompareTo(v2) < 0;
    }

    public static bool operator <=(ExtendedVersion v1, ExtendedVersion v2)
    {
        ArgumentNullException.ThrowIfNull(v1);
        return v1.CompareTo(v2) < 1;
    }

    public static bool operator >(ExtendedVersion v1, ExtendedVersion v2) => v2 < v1;

    public static bool operator >=(ExtendedVersion v1, ExtendedVersion v2) => v2 <= v1;

    public override string ToString() => StringRepresentation;

    public bool Equals(ExtendedVersion? other) => other is not null && parts.AsSpan().SequenceEqual(other.parts);

    public override bool Equals(object? obj) => Equals(obj as ExtendedVersion);

    public override int GetHashCode()
    {
        int sum = 0;
        foreach (string part in parts)
            sum = unchecked(sum + part.GetHashCode(StringComparison.Ordinal));
        return sum;
    }

    public int CompareTo(ExtendedVersion? other)
    {
        if (other is null)
            return 1;
        for (int i = 0; i < Math.Min(parts.Length, other.parts.Length); i++)
        {
            int order = numbers[i].CompareTo(other.numbers[i]);
            // Leading zeros, blanks and signs do not change the number, but the order must be the same each time.
            if (order == 0)
                order = Math.Sign(string.CompareOrdinal(parts[i], other.parts[i]));
            if (order != 0)
                return order;
        }
        return parts.Length.CompareTo(other.parts.Length);
    }

    public int CompareTo(object? obj) =>
        obj switch
        {
            null => 1,
            ExtendedVersion other => CompareTo(other),
            _ => throw new ArgumentException($"Argument must be {nameof(ExtendedVersion)} instance!"),
        };

    /// <summary>A version of the same numbers, written plainly: the clone of 1.02 is 1.2.</summary>
    public object Clone() => new ExtendedVersion(numbers);

    private static int Parse(string subversion)
    {
        if (!int.TryParse(subversion, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
            throw new ArgumentException($"Can't parse version {subversion}!");
        return number >= 0
            ? number
            : throw new ArgumentOutOfRangeException(nameof(subversion), $"Negative version numbers like {subversion} are not allowed!");
    }
}
