namespace Kvor.Services;

/// <summary>What result screens know of the game that was played.</summary>
public sealed class ResultService : IResultService
{
    public int OriginalScore { get; set; }

    public void Reset() => OriginalScore = 0;
}
