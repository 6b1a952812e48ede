namespace Engine;

/// <summary>
/// Moves its content under the finger. Put a <see cref="Viewport"/> beside it, and the content below it: hung on the top, or on the left where it goes from side to side.
/// </summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class ScrollView : Widget, IPointerDrag
{
    /// <summary>Part of the speed that is left after a second of coasting.</summary>
    private const float Inertia = 0.13f;

    /// <summary>How quickly it comes back from beyond an end: nine tenths of the way in this many seconds.</summary>
    private const float ReturnTime = 0.25f;

    /// <summary>The same while a finger holds it without moving.</summary>
    private const float Rest = 1e-4f;

    private const float SlowestSpeed = 10;

    /// <summary>Units for each notch of the mouse's wheel.</summary>
    private const float WheelStep = 180;

    /// <summary>Part of the wheel's way that is left after a second.</summary>
    private const float WheelRest = 1e-5f;

    private float start;
    private float speed;
    private float rolled;
    private bool isHeld;
    private bool isDragged;

    /// <summary>What is moved. It may be longer than the view.</summary>
    [field: Authored] public CanvasRect Content { get; set; }

    /// <summary>From side to side instead of up and down.</summary>
    [field: Authored] public bool IsHorizontal { get; set; }

    /// <summary>How far the content can be drawn beyond its ends. Nothing: as far as the finger goes.</summary>
    [field: Authored] public float? Stretch { get; set; }

    /// <summary>1 at the top, 0 at the bottom; 0 at the left, 1 at the right. A content that fits is always at its beginning.</summary>
    public float Position
    {
        get
        {
            float part = Room <= 0 ? 0 : Math.Clamp(Offset / Room, 0, 1);
            return IsHorizontal ? part : 1 - part;
        }
        set
        {
            (speed, rolled) = (0, 0);
            float part = Math.Clamp(value, 0, 1);
            Offset = (IsHorizontal ? part : 1 - part) * Room;
        }
    }

    /// <summary>How far the content can move.</summary>
    private float Room => Math.Max(0, Along(Content.Size) - ViewLength);

    private float ViewLength => Along(((CanvasRect)Transform).Size);

    /// <summary>How far the content has gone from its beginning.</summary>
    private float Offset
    {
        get => IsHorizontal ? -Content.AnchoredPosition.X : Content.AnchoredPosition.Y;
        set => Content.AnchoredPosition = IsHorizontal ? Content.AnchoredPosition with { X = -value } : Content.AnchoredPosition with { Y = value };
    }

    // A touch stops a list that coasts.
    void IPointerDrag.DragPossible(PointerEvent pointer) => (isHeld, speed, rolled) = (true, 0, 0);

    void IPointerDrag.DragBegin(PointerEvent pointer)
    {
        isDragged = CanBeUsed;
        start = Offset;
    }

    void IPointerDrag.Drag(PointerEvent pointer)
    {
        if (!isDragged)
            return;
        float scale = Transform.Scale.Y;
        float way = Along(pointer.Position - pointer.PressPosition) / (scale == 0 ? 1 : scale);
        float wanted = start + (IsHorizontal ? -way : way);
        float inside = Math.Clamp(wanted, 0, Room);
        // Beyond an end it follows less and less, like a rubber band.
        float beyond = wanted - inside;
        beyond *= ViewLength / (ViewLength + 2 * Math.Abs(beyond));
        float next = inside + (Stretch is { } most ? Math.Clamp(beyond, -most, most) : beyond);
        if (Time.UnscaledFrame > 0)
            speed = speed * 0.5f + (next - Offset) / Time.UnscaledFrame * 0.5f;
        Offset = next;
    }

    void IPointerDrag.DragEnd(PointerEvent pointer) => isDragged = false;

    protected internal override void Disabled() => (isDragged, isHeld, speed) = (false, false, 0);

    protected internal override void Update()
    {
        isHeld &= Pointer.IsHeld;
        isDragged &= Pointer.IsHeld;
        float seconds = Time.UnscaledFrame;
        if (isDragged || isHeld)
        {
            // A finger that rests before it lets go throws nothing.
            speed *= MathF.Pow(Rest, seconds);
            return;
        }
        FollowWheel(seconds);
        float inside = Math.Clamp(Offset, 0, Room);
        if (Offset != inside)
        {
            float gap = (Offset - inside) * MathF.Pow(0.1f, seconds / ReturnTime);
            Offset = Math.Abs(gap) < 0.5f ? inside : inside + gap;
            speed = 0;
        }
        else if (speed != 0)
        {
            speed *= MathF.Pow(Inertia, seconds);
            if (Math.Abs(speed) < SlowestSpeed)
                speed = 0;
            Offset += speed * seconds;
        }
    }

    private float Along(Vector2 way) => IsHorizontal ? way.X : way.Y;

    private void FollowWheel(float seconds)
    {
        if (Pointer.Wheel != 0 && CanBeUsed && Canvases.Find(Pointer.Position)?.GetAbove<ScrollView>() == this)
            (speed, rolled) = (0, Math.Clamp(Offset + rolled - Pointer.Wheel * WheelStep, 0, Room) - Offset);
        float way = Math.Abs(rolled) < 0.5f ? rolled : rolled * (1 - MathF.Pow(WheelRest, seconds));
        Offset += way;
        rolled -= way;
    }
}
