namespace Kvor.Services;

/// <summary>What result screens know of the game that was played.</summary>
public sealed class ResultService : IResultService
{
    public const int MaxStars = 3;

    public int OriginalScore { get; set; }

    public void Reset() => OriginalScore = 0;
}
