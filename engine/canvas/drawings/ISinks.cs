namespace Engine;

/// <summary>A picture whose face can be pressed down into its lip.</summary>
internal interface ISinks
{
    /// <summary>The same picture, pressed.</summary>
    Sprite Pressed { get; }

    /// <summary>How deep the face sinks when the picture fills a rectangle of this size.</summary>
    float DepthOf(Vector2 size);
}
