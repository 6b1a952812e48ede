using System.Text;

namespace Modules.Corvex.Ioc;

/// <summary>The types that are being worked out or made right now, outermost first. A type that comes up again needs itself.</summary>
internal sealed class CallSiteChain
{
    private readonly List<Type> services = [];

    public void Add(Type type)
    {
        if (services.Contains(type))
            throw new InvalidOperationException(Describe(services, type));
        services.Add(type);
    }

    public void Remove(Type type) => services.Remove(type);

    public static string Describe(IEnumerable<Type> path, Type again)
    {
        string name = TypeNameHelper.GetTypeDisplayName(again);
        var text = new StringBuilder($"A circular dependency was detected for the service of type '{name}'.").AppendLine();
        foreach (var type in path)
            text.Append(TypeNameHelper.GetTypeDisplayName(type)).AppendLine(" ->");
        return text.Append(name).ToString();
    }
}
