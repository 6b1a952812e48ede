using UaMenu.V2;

namespace Kvor.Tuning;

/// <summary>Any number of colours with switches, by their numbers.</summary>
public sealed class UaIndexedColorService : IWidgetsCreator
{
    private readonly ColorTumblerCombo[] combos;

    public UaIndexedColorService(string settingsPrefix, int colorsCount)
    {
        combos = new ColorTumblerCombo[colorsCount];
        for (int i = 0; i < colorsCount; i++)
            combos[i] = new ColorTumblerCombo($"{settingsPrefix} {i + 1}", () => OnSettingsUpdated.Raise(this));
    }

    public event Action<UaIndexedColorService>? OnSettingsUpdated;

    /// <summary>Gives the colour in any case, and answers whether it counts.</summary>
    public bool TryGetCustomColor(int index, out Color color) => combos[index].TryGetUaValue(out color);

    public void CreateWidgets(DevContent devContent, int tabIndex)
    {
        foreach (var combo in combos)
            combo.CreateWidgets(devContent, tabIndex);
    }
}
