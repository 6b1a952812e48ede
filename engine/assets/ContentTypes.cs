using System.Reflection;

namespace Engine;

/// <summary>Classes by name, over all assemblies of the house.</summary>
internal static class ContentTypes
{
    private static readonly Assembly engine = typeof(ContentTypes).Assembly;
    private static readonly string house = engine.GetName().Name!.Split('.')[0];
    private static volatile Catalog? catalog;

    static ContentTypes() =>
        AppDomain.CurrentDomain.AssemblyLoad += static (_, loaded) =>
        {
            if (IsOfHouse(loaded.LoadedAssembly.GetName()))
                catalog = null;
        };

    /// <summary>All that can be made and derive from <paramref name="kind"/>.</summary>
    public static IEnumerable<Type> Below(Type kind) => All.Types.Where(type => kind.IsAssignableFrom(type) && !type.IsAbstract);

    /// <summary>For whoever must choose: as content writes them.</summary>
    public static string FullNames(IEnumerable<Type> types) => string.Join(", ", types.Select(static type => type.FullName?.Replace('+', '.')));

    /// <summary>Classes of a kind with a simple or full name; more than one where the simple name is not enough.</summary>
    public static IReadOnlyList<Type> Find(string name, Type kind) =>
        All.ByName.TryGetValue(name, out var found) ? [.. found.Where(kind.IsAssignableFrom)] : [];

    /// <summary>The code of the house.</summary>
    public static IEnumerable<Assembly> Assemblies => All.Types.Select(static type => type.Assembly).Distinct();

    private static Catalog All
    {
        get
        {
            if (catalog is { } known)
                return known;
            var assemblies = new HashSet<Assembly>();
            Visit(engine, assemblies);
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
                Visit(assembly, assemblies);
            // Content may be the only one who names a class of the kit: the compiler then leaves out the reference.
            foreach (string file in Directory.EnumerateFiles(AppContext.BaseDirectory, $"{house}.*.dll").Where(static file => !file.EndsWith(".r2r.dll", StringComparison.Ordinal)))
                Visit(Assembly.Load(Path.GetFileNameWithoutExtension(file)), assemblies);
            var types = assemblies.OrderBy(static one => one.FullName, StringComparer.Ordinal).SelectMany(static one => one.GetTypes()).ToList();
            return catalog = new Catalog(types);
        }
    }

    // The game's assembly may not be loaded yet when the first content is.
    private static void Visit(Assembly assembly, HashSet<Assembly> found)
    {
        if (!IsOfHouse(assembly.GetName()) || !found.Add(assembly))
            return;
        foreach (var reference in assembly.GetReferencedAssemblies())
            if (IsOfHouse(reference))
                Visit(Assembly.Load(reference), found);
    }

    private static bool IsOfHouse(AssemblyName name) =>
        name.Name is { } text && text.StartsWith(house, StringComparison.Ordinal) && (text.Length == house.Length || text[house.Length] == '.');

    private sealed class Catalog
    {
        public Catalog(List<Type> types)
        {
            Types = types;
            foreach (var type in types)
            {
                Add(type.Name, type);
                // A class within a class is written with a point, too.
                if (type.FullName?.Replace('+', '.') is { } fullName && fullName != type.Name)
                    Add(fullName, type);
            }
        }

        public List<Type> Types { get; }
        public Dictionary<string, List<Type>> ByName { get; } = new(StringComparer.Ordinal);

        private void Add(string name, Type type)
        {
            if (!ByName.TryGetValue(name, out var sameName))
                ByName.Add(name, sameName = []);
            sameName.Add(type);
        }
    }
}
