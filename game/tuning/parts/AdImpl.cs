namespace Kvor.Tuning;

public interface IAd
{
    bool IsInterstitialEnabled { get; }
}

public sealed class AdImpl : IAd
{
    public bool IsInterstitialEnabled { get; set; } = true;
}
