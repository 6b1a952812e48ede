/// <summary>What whoever starts the program decides for this run.</summary>
public static class StartOptions
{
    static StartOptions() => Runtime.AlsoReset(static () => HasCrossPromotion = false);

    /// <summary>The makers' other games are advertised.</summary>
    public static bool HasCrossPromotion { get; set; }
}
