namespace Kvor.Services;

/// <summary>The kinds of skins. Their numbers are stored, their names are part of keys and paths.</summary>
public enum InventoryItemType
{
    None = 0,
    Plumber = 1,
    Connector = 2,
    Pet = 3,
}
