using System.Text.RegularExpressions;
using Modules.Corvex.Serialization;
using Newtonsoft.Json;

namespace Modules.AbTest;

/// <summary>Names and JSON as the tests' server has them.</summary>
public static partial class AbTestServiceUtils
{
    public static string FormatProjectName(string projectName) => Foreign().Replace(projectName, "_");

    public static bool IsValidProjectName(string projectName) => projectName.Equals(FormatProjectName(projectName), StringComparison.OrdinalIgnoreCase);

    /// <summary>What is read takes the place of what was there; it is not mixed in.</summary>
    public static JsonSerializerSettings CreateDefaultJsonSerializerSettings() => new() { ObjectCreationHandling = ObjectCreationHandling.Replace };

    /// <summary>For the game's own records.</summary>
    public static JsonSerializerSettings CreateAdvancedJsonSerializerSettings()
    {
        var settings = CreateDefaultJsonSerializerSettings();
        settings.Converters = [new ColorConverter(), new VectorConverter()];
        return settings;
    }

    public static JsonSerializer CreateDefaultJsonSerializer(JsonSerializerSettings? settings = null) =>
        JsonSerializer.Create(settings ?? CreateDefaultJsonSerializerSettings());

    [GeneratedRegex(@"[^a-zA-Z0-9_\-]")]
    private static partial Regex Foreign();
}
