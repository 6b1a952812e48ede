namespace Engine;

/// <summary>What images and texts use that name nothing else.</summary>
internal static class CanvasDefaults
{
    private static Material[]? picture;
    private static Material[]? text;
    private static Typeface? typeface;

    public static Material[] Picture => picture ??= [new Material(Load<Shader>("Shaders/Picture"))];

    public static Material[] Text => text ??= [new Material(Load<Shader>("Shaders/Text"))];

    public static Typeface Typeface => typeface ??= Load<Typeface>("Fonts/Skarnel");

    public static void Reset() => (picture, text, typeface) = (null, null, null);

    private static T Load<T>(string path)
        where T : EngineObject =>
        Assets.Load<T>(path) ?? throw new InvalidOperationException($"Interfaces cannot be drawn: there is no {typeof(T).Name} '{path}' in {ContentFolder.Root}.");
}
