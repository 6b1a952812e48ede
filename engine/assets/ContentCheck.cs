namespace Engine;

/// <summary>
/// A rule that no single file can keep, such as "every level can be solved". Derive it with a parameterless constructor, and the check finds it.
/// </summary>
public abstract class ContentRule
{
    /// <summary>One line for each fault, which names the file, the reason and the way out.</summary>
    public abstract IEnumerable<string> FindFaults();
}

/// <summary>Reads all content, as the player's machine will, and tells everything that is wrong with it.</summary>
public static class ContentCheck
{
    /// <summary>Answers the number of faults; each is written in a line of its own.</summary>
    public static int Run(TextWriter output)
    {
        int files = 0;
        var faults = new List<string>();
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
        // What is missing may be missed by several.
        faults = [.. faults.Distinct()];
        foreach (string fault in faults)
            output.WriteLine(fault);
        output.WriteLine($"{files} content files, {faults.Count} {(faults.Count == 1 ? "fault" : "faults")}");
        var named = new NamedContent();
        string[] forgotten = [.. ContentFolder.Files.Where(file => !named.Has(file)).Select(static file => $"{file}").Distinct()];
        if (forgotten.Length > 0)
            output.WriteLine($"Neither content nor code names these, so nobody can meet them: {string.Join(", ", forgotten)}");
        return faults.Count;

        void Ask(Type type)
        {
            try
            {
                var rule = (ContentRule)Activator.CreateInstance(type, nonPublic: true)!;
                faults.AddRange(rule.FindFaults());
            }
            catch (SecondFault)
            {
                // What it looks at does not load, and that has been told.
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
