namespace Engine;

/// <summary>A number that differs from one particle to the next: written <c>0.3</c>, or <c>[0.3, 0.5]</c> for anything between.</summary>
public readonly record struct Spread(float Low, float High) : IContentForm<Spread>
{
    public static implicit operator Spread(float same) => new(same, same);

    public float Pick() => Low == High ? Low : Chance.Between(Low, High);

    public static Spread Read(ContentValue value)
    {
        if (!value.IsList)
            return value.As<float>();
        float[] ends = value.As<float[]>();
        return ends.Length == 2 ? new Spread(ends[0], ends[1]) : throw value.Fault("One number is expected here, or two for anything between them.");
    }
}
