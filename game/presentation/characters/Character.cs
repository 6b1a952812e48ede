/// <summary>A figure of the game, from hat to boots.</summary>
public sealed class Character : Component
{
    public SpawnSide Side { get; private set; }

    public void SetSide(SpawnSide spawnSide) => Side = spawnSide;
}
