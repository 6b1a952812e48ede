namespace UaMenu.V2;

/// <summary>The edge around the letters, which the menus colour.</summary>
public static class Outlines
{
    private static readonly int edge = Shader.Property("_Edge");
    private static readonly int drop = Shader.Property("_Drop");
    private static readonly int edgeColor = Shader.Property("_EdgeColor");

    extension(Label label)
    {
        /// <param name="distance">Width of the edge, and how far it hangs down as a negative number, in units.</param>
        public void SetOutline(Color color, Vector2 distance)
        {
            // A style without an edge has none to colour.
            if (label.SharedMaterial is { } style && style.Properties.Has(edge) && style.Properties.GetFloat(edge) == 0)
                return;
            var own = label.Material!.Properties;
            own.Set(edgeColor, color);
            own.Set(edge, distance.X / label.Size);
            own.Set(drop, -distance.Y / label.Size);
        }
    }
}
