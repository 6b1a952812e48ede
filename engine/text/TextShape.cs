namespace Engine;

/// <summary>All that the picture of a text depends on.</summary>
/// <param name="Room">Of the rectangle, where the text must keep to it.</param>
/// <param name="Align">The part of the free space that lies to the left of a short line.</param>
internal readonly record struct TextShape(Typeface Typeface, string Text, float Size, float LineStep, Vector2 Room, bool Wraps, bool Shrinks, float Align)
{
    /// <summary>Type of this size and less is easier to read with a little air between the letters.</summary>
    private const float SmallSize = 40;

    private const float SmallestSize = 8;

    /// <summary>Lays the lines out and answers the size of the type, which is smaller than asked for where the text must fit.</summary>
    public float Arrange(TextLayout layout)
    {
        for (float size = Size; ;)
        {
            layout.Set(Typeface, Text, Wraps ? Room.X / size : float.PositiveInfinity, size <= SmallSize ? 0.02f : 0);
            float fitting = Math.Max(0, Math.Min(Room.X / Math.Max(layout.Width, 1e-3f), Room.Y / Height(layout)));
            if (!Shrinks || size <= fitting * 1.001f || size < SmallestSize)
                return size;
            // Smaller type breaks its lines elsewhere and may fit sooner than it seems: go down in small steps.
            size = Wraps ? Math.Max(fitting, size * 0.95f) : fitting;
        }
    }

    /// <summary>From the top of the first line's capitals to the last baseline, in em.</summary>
    public float Height(TextLayout layout) => Typeface.CapitalHeight + (layout.Widths.Count - 1) * LineStep;
}
