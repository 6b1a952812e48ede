/// <summary>The side that somebody looks to.</summary>
public enum SpawnSide
{
    Left = 0,
    Right = 1,
}
