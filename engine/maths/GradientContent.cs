namespace Engine;

/// <summary>In content files a gradient is the colours over time, <c>{ 0: FFF, 0.6: FFC42E, 1: FFC42E00 }</c>, or a single colour.</summary>
public partial class Gradient : IContentForm<Gradient>
{
    public static Gradient Read(ContentValue value)
    {
        var colors = value.IsMap ? value.As<Dictionary<float, Color>>() : new() { [0] = value.As<Color>() };
        return new Gradient(
            [.. colors.Select(static key => new ColorKey(key.Key, key.Value))],
            [.. colors.Select(static key => new AlphaKey(key.Key, key.Value.A))]
        );
    }
}
