namespace Engine;

/// <summary>Gives each name a number, the same for the whole run. Names come from any thread: content is read beside the game.</summary>
internal sealed class Numbering
{
    private readonly Lock gate = new();
    private readonly Dictionary<string, int> numbers = [];

    public int Of(string name)
    {
        lock (gate)
        {
            if (!numbers.TryGetValue(name, out int number))
                numbers.Add(name, number = numbers.Count);
            return number;
        }
    }
}
