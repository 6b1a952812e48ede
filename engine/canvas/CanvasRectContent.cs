namespace Engine;

/// <content>How content files say where a rectangle is.</content>
public sealed partial class CanvasRect
{
    private static readonly string[] contentKeys = ["anchor", "pivot", "size", "at", "inside", "turn", "scale"];

    internal override IReadOnlyList<string> ContentKeys => contentKeys;

    /// <summary>
    /// <c>at</c> counts from the anchor, <c>anchor</c> is a point of the parent, by name or number, or two between which it stretches.
    /// <c>inside</c> lets it cover the parent, or what lies between two anchors, up to a distance from the edges: one for all, or left, bottom, right, top.
    /// </summary>
    internal override void Take(string key, ContentValue value)
    {
        switch (key)
        {
            case "at" when value.Items.Count() == 2:
                AnchoredPosition = value.As<Vector2>();
                break;
            case "size":
                Size = value.IsList ? value.As<Vector2>() : new Vector2(value.As<float>());
                break;
            case "pivot":
                Pivot = PointOf(value);
                break;
            case "anchor" when value.Items.Any(static item => item.IsList):
                var ends = value.As<Vector2[]>();
                SetAnchors(ends[0], ends[^1]);
                break;
            case "anchor":
                SetAnchors(PointOf(value), PointOf(value));
                break;
            case "inside":
                var edges = value.IsList ? value.As<Vector4>() : new Vector4(value.As<float>());
                if (anchorMin == anchorMax)
                    SetAnchors(Vector2.Zero, Vector2.One);
                SetOffsets(new Vector2(edges.X, edges.Y), -new Vector2(edges.Z, edges.W));
                break;
            default:
                base.Take(key, value);
                break;
        }
    }

    private static Vector2 PointOf(ContentValue value)
    {
        if (value.IsList)
            return value.As<Vector2>();
        var share = value.As<TextAlignment>().Share();
        return new Vector2(share.X, 1 - share.Y);
    }
}
