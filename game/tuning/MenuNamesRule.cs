using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>The developer menu lists all skins, and does not open where one has no name.</summary>
internal sealed class MenuNamesRule : ContentRule
{
    public override IEnumerable<string> FindFaults() => Unnamed<PlumberSkinType>(ControlModeExtension.GetRussian).Concat(Unnamed<ConnectorType>(ControlModeExtension.GetRussian));

    private static IEnumerable<string> Unnamed<T>(Func<T, string> name)
        where T : struct, Enum
    {
        foreach (var skin in Enum.GetValues<T>())
        {
            string? fault = null;
            try
            {
                name(skin);
            }
            catch (ArgumentOutOfRangeException)
            {
                fault = $"The developer menu has no name for the {typeof(T).Name} {skin}: add one to GetRussian in game/tuning/{nameof(ControlModeExtension)}.cs.";
            }
            if (fault is not null)
                yield return fault;
        }
    }
}
