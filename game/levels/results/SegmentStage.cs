using Kvor.Services;

/// <summary>What the scenes of a segment are played with.</summary>
public sealed record SegmentStage(
    LevelSegmentBase Segment,
    SegmentCharactersState People,
    CharacterSpawner Spawner,
    IPlayerDataService Player,
    ISoundsService Sounds,
    VFXAssetService Effects
);
