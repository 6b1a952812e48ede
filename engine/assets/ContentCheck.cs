using System.Diagnostics;

namespace Engine;

/// <summary>Reads all content, as the player's machine will, and tells what is wrong with it.</summary>
public static class ContentCheck
{
    private static readonly List<(string Name, Func<IEnumerable<string>> Check)> checks = [];

    /// <summary>
    /// Adds a rule that no single file can know, such as "every level can be solved". It answers one line for each fault, with the file and the way out.
    /// </summary>
    public static void Register(string name, Func<IEnumerable<string>> check) => checks.Add((name, check));
}
