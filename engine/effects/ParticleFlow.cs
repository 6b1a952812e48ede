namespace Engine;

/// <summary>When an effect brings forth particles: steadily, and in bursts.</summary>
internal sealed class ParticleFlow(ParticleEffect effect)
{
    private float owed;

    public bool IsRunning { get; set; }

    /// <summary>Seconds from the beginning of the cycle; below 0 while the effect waits for its turn.</summary>
    public float Time { get; set; }

    public void Start()
    {
        IsRunning = true;
        owed = 0;
        Time = -effect.Delay;
    }

    public void Run(float seconds)
    {
        if (!IsRunning)
            return;
        float from = Time;
        Time += seconds;
        if (Time < 0)
            return;
        float end = Math.Max(CycleLength(), 0.01f);
        Bring(from, Math.Min(Time, end));
        if (!effect.Loops && Time >= end)
            IsRunning = false;
        while (effect.Loops && Time >= end)
        {
            Time -= end;
            Bring(0, Math.Min(Time, end));
        }
    }

    /// <summary>Where nothing but bursts can come, the last one ends the cycle: then the effect can be played again at once.</summary>
    private float CycleLength()
    {
        if (effect.Loops || effect.Rate > 0)
            return effect.Seconds;
        float last = 0;
        foreach (var burst in effect.Bursts)
            last = Math.Max(last, burst.At);
        return last + 0.01f;
    }

    private void Bring(float from, float to)
    {
        owed += (to - Math.Max(from, 0)) * effect.Rate;
        int count = (int)owed;
        owed -= count;
        effect.Emit(count);
        foreach (var burst in effect.Bursts)
            if (burst.At >= from && burst.At < to)
                effect.Emit((int)MathF.Round(burst.Count.Pick()));
    }
}
