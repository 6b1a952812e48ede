namespace ColorSchemeEditor;

public static class ShaderUtils
{
    /// <summary>From left to right; the last column is one step before the gradient's end.</summary>
    public static Texture GenerateTextureFromGradient(Gradient gradient, int width, int height)
    {
        var pixels = new ColorBytes[width * height];
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = (ColorBytes)gradient.At(i % width / (float)width);
        return new Texture(width, height, pixels);
    }
}
