using System.Reflection;
using System.Text;
using System.Xml.Linq;

namespace Scenes;

/// <summary>
/// All scenes by name: a method <c>OneHose</c> is the scene "one-hose". One that shows any of many things takes its name behind it:
/// "level Bathroom1" calls <c>Level("Bathroom1")</c>. It has one for the case that none is given.
/// </summary>
public static class SceneCatalog
{
    private static readonly SortedDictionary<string, MethodInfo> scenes = FindScenes();

    public static IEnumerable<string> Names => scenes.Keys;

    /// <summary>What all scenes show, those of one book side by side.</summary>
    public static IEnumerable<SceneSummary> Summaries
    {
        get
        {
            // The compiler writes all summaries into a file beside the assembly.
            var written = XDocument.Load(Path.ChangeExtension(typeof(SceneCatalog).Assembly.Location, ".xml"))
                .Descendants("member")
                .ToDictionary(static member => member.Attribute("name")!.Value, static member => $"{member.Element("summary")?.Value}");
            return scenes
                .Select(scene => new SceneSummary(scene.Key, Find($"T:{scene.Value.DeclaringType}"), Find(KeyOf(scene.Value))))
                .OrderBy(static scene => scene.Book, StringComparer.Ordinal);

            string Find(string key) => string.Join(' ', written.GetValueOrDefault(key, "").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        }
    }

    /// <summary>Puts the engine back to its first state and builds the scene.</summary>
    /// <param name="heard">Hears all that is logged, from the first moment.</param>
    /// <param name="isByChance">Otherwise all dice fall as they did the last time.</param>
    public static SceneRun Start(string name, Action<LogLine>? heard = null, bool isByChance = false)
    {
        string[] words = name.Split(' ', 2);
        if (!scenes.TryGetValue(words[0], out var method) || words.Length > 1 && method.GetParameters().Length == 0)
            throw new SceneFailure($"There is no scene '{name}'. The command 'scenes' lists them.");
        Runtime.Reset();
        // Scenes are for developers, however the program was built.
        Application.IsDevelopment = true;
        if (!isByChance)
            Chance.Seed(1);
        Log.Written += heard;
        NewPlayer.Begin();
        // He was asked about his data in an earlier life.
        Preferences.Set("was_privacy_popups_shown", 1);
        var book = Activator.CreateInstance(method.DeclaringType!)!;
        object?[] given = [.. method.GetParameters().Select(parameter => words.Length > 1 ? words[1] : parameter.DefaultValue)];
        return new SceneRun(name, (IEnumerable<SceneStep>)method.Invoke(book, given)!);
    }

    private static SortedDictionary<string, MethodInfo> FindScenes()
    {
        var found = new SortedDictionary<string, MethodInfo>(StringComparer.Ordinal);
        foreach (var book in typeof(SceneCatalog).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(SceneBook)) && !type.IsAbstract))
            foreach (var method in book.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
                if (method.ReturnType == typeof(IEnumerable<SceneStep>) && method.GetParameters() is [] or [{ ParameterType.Name: nameof(String), HasDefaultValue: true }])
                    found.Add(NameOf(method), method);
        return found;
    }

    private static string KeyOf(MethodInfo method) => $"M:{method.DeclaringType}.{method.Name}{(method.GetParameters().Length > 0 ? $"({typeof(string)})" : "")}";

    private static string NameOf(MethodInfo method)
    {
        var name = new StringBuilder();
        foreach (char letter in method.Name)
        {
            if (char.IsUpper(letter) && name.Length > 0)
                name.Append('-');
            name.Append(char.ToLowerInvariant(letter));
        }
        return name.ToString();
    }
}
