namespace Kvor.Services;

public interface IResultService
{
    int OriginalScore { get; }

    void Reset();
}
