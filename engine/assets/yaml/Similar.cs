namespace Engine;

/// <summary>Guesses what a misspelt name was meant to be.</summary>
internal static class Similar
{
    /// <summary>" Did you mean 'x'?", or what there is to choose from while that is little.</summary>
    public static string Hint(string name, IEnumerable<string> known)
    {
        var all = known.Distinct().ToList();
        string? nearest = all.MinBy(one => Distance(name, one));
        if (nearest is not null && Distance(name, nearest) <= Math.Max(1, name.Length / 3))
            return $" Did you mean '{nearest}'?";
        return all.Count is > 0 and <= 12 ? $" There is: {string.Join(", ", all)}." : "";
    }

    /// <summary>How many letters must be changed, added or left out.</summary>
    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (int i = 1; i <= a.Length; i++)
        {
            int above = row[0];
            row[0] = i;
            for (int j = 1; j <= b.Length; j++)
            {
                int change = above + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1);
                above = row[j];
                row[j] = Math.Min(change, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
