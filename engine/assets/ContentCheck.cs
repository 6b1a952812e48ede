namespace Engine;

/// <summary>
/// A rule that no single file can keep, such as "every level can be solved". Derive it with a parameterless constructor, and the check finds it.
/// </summary>
public abstract class ContentRule
{
    /// <summary>One line for each fault, which names the file, the reason and the way out.</summary>
    public abstract IEnumerable<string> FindFaults();

    /// <summary>Resource paths that the game asks for and nobody has made yet. They are told, but are no faults: the game goes on without them.</summary>
    public virtual IEnumerable<string> FindGaps() => [];
}

/// <summary>Reads all content, as the player's machine will, and tells everything that is wrong with it.</summary>
public static class ContentCheck
{
    /// <summary>Answers the number of faults; each is written in a line of its own.</summary>
    public static int Run(TextWriter output)
    {
        int files = 0;
        var faults = new List<string>();
        var gaps = new SortedSet<string>(StringComparer.Ordinal);
        var usual = Log.Output;
        // Whatever anybody complains about while content is made is a fault of the content.
        Log.Output = TextWriter.Null;
        Log.Written += Note;
        try
        {
            foreach (var file in ContentFolder.Files)
            {
                files++;
                if (!Assets.Check(file))
                    faults.Add($"{file}: nobody reads files of this kind. Take it away, or put it below {ContentFolder.Streamed}/.");
            }
            foreach (var type in ContentTypes.Below(typeof(ContentRule)))
                Ask(type);
            if (files == 0)
                faults.Add($"There is nothing to check in {ContentFolder.Root}.");
        }
        finally
        {
            Log.Written -= Note;
            Log.Output = usual;
        }
        foreach (string fault in faults)
            output.WriteLine(fault);
        output.WriteLine($"{files} content files, {faults.Count} {(faults.Count == 1 ? "fault" : "faults")}");
        if (gaps.Count > 0)
            output.WriteLine($"Still to be made ({gaps.Count}):");
        foreach (var folder in gaps.GroupBy(static path => path[..(path.LastIndexOf('/') + 1)]))
            output.WriteLine($"  {folder.Key} {string.Join(' ', folder.Select(path => path[folder.Key.Length..]))}");
        return faults.Count;

        void Ask(Type type)
        {
            try
            {
                var rule = (ContentRule)Activator.CreateInstance(type, nonPublic: true)!;
                faults.AddRange(rule.FindFaults());
                gaps.UnionWith(rule.FindGaps());
            }
            catch (Exception fault)
            {
                faults.Add($"The rule {type.Name} cannot be checked: {fault}");
            }
        }

        void Note(LogLine line)
        {
            if (line.Severity == Severity.Error)
                faults.Add(line.Text);
        }
    }
}
