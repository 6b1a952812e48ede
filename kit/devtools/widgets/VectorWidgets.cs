using System.Globalization;
using Newtonsoft.Json;

namespace UaMenu.V2;

/// <summary>Two or three numbers that belong together. Differences too small to see are none.</summary>
public abstract class VectorModel<T, TView>(T value) : ValueModel<T, TView>(value)
    where T : struct
    where TView : VectorView<T>
{
    public Action<T>? onChange;

    [JsonProperty(Order = 1)]
    public T DefaultValue { get; set; }

    protected sealed override void ShowValue(TView view) => view.SetFieldsValues(Value);

    protected override void Report()
    {
        onChange.Raise(Value, this);
        base.Report();
    }
}

public sealed class Vector2Model() : VectorModel<Vector2, Vector2View>(default)
{
    protected override bool IsSame(Vector2 one, Vector2 other) => Sameness.Of(one, other);
}

public sealed class Vector3Model() : VectorModel<Vector3, Vector3View>(default)
{
    protected override bool IsSame(Vector3 one, Vector3 other) => Sameness.Of(one, other);
}

/// <summary>Vectors and colours are the same where nobody can tell them apart.</summary>
internal static class Sameness
{
    private const float Square = 1e-10f;

    public static bool Of(Vector2 one, Vector2 other) => Vector2.DistanceSquared(one, other) < Square;

    public static bool Of(Vector3 one, Vector3 other) => Vector3.DistanceSquared(one, other) < Square;

    public static bool Of(Color one, Color other) => Vector4.DistanceSquared(one, other) < Square;
}

/// <summary>A field for each number; dragging a handle sideways changes one in steps.</summary>
public abstract class VectorView<T> : WidgetView
    where T : struct
{
    private readonly float[] drag = new float[3];

    /// <summary>For each pixel that the pointer moves.</summary>
    [Authored] private float dragMultiplier = 0.02f;

    [Authored] private float dragStep = 0.1f;
    [Authored] private TextField xInputField;
    [Authored] private TextField yInputField;
    [Authored] private TextField? zInputField;

    /// <summary>For x, y and z, in this order.</summary>
    [Authored] private PointerTrigger[] handles = [];

    [Authored] private Button? resetButton;

    /// <summary>The bound model's value, with 0 for what it lacks.</summary>
    protected abstract Vector3 Number { get; set; }

    public override void Init(WidgetModel model)
    {
        xInputField.Ended += _ => OnFieldsValuesChanged();
        yInputField.Ended += _ => OnFieldsValuesChanged();
        if (zInputField is not null)
            zInputField.Ended += _ => OnFieldsValuesChanged();
        for (int i = 0; i < handles.Length; i++)
        {
            int axis = i;
            handles[i].Drag += pointer => Drag(axis, pointer);
        }
        if (resetButton is not null)
            resetButton.Clicked += DropToDefault;
    }

    public abstract void SetFieldsValues(T value);

    /// <summary>Where one field holds no number, none counts.</summary>
    public void OnFieldsValuesChanged()
    {
        if (TryRead(xInputField, out float x) && TryRead(yInputField, out float y) && TryRead(zInputField, out float z))
            Number = new Vector3(x, y, z);
    }

    public abstract void DropToDefault();

    public void OnXDrag(PointerEvent pointer) => Drag(0, pointer);

    public void OnYDrag(PointerEvent pointer) => Drag(1, pointer);

    private protected void Show(Vector3 value)
    {
        Write(xInputField, value.X);
        Write(yInputField, value.Y);
        Write(zInputField, value.Z);
    }

    /// <summary>Whole steps are taken, and the rest waits for the next movement.</summary>
    private protected void Drag(int axis, PointerEvent pointer)
    {
        drag[axis] += pointer.Movement.X * dragMultiplier;
        float steps = MathF.Floor(Math.Abs(drag[axis]) / dragStep);
        if (steps == 0)
            return;
        var number = Number;
        // As decimals: floats would add up to 0.90000004.
        number[axis] = (float)((decimal)number[axis] + (decimal)(steps * dragStep * Math.Sign(drag[axis])));
        Number = number;
        drag[axis] %= dragStep;
    }

    private static void Write(TextField? field, float value)
    {
        if (field is not null)
            field.Text = value.ToString(CultureInfo.CurrentCulture);
    }

    private static bool TryRead(TextField? field, out float number)
    {
        number = 0;
        return field is null || float.TryParse(field.Text, NumberStyles.Float, CultureInfo.CurrentCulture, out number);
    }
}

public sealed class Vector2View : VectorView<Vector2>
{
    private Vector2Model? widget;

    protected override Vector3 Number
    {
        get => new(widget?.Value ?? default, 0);
        set => widget?.Value = new Vector2(value.X, value.Y);
    }

    public override void Init(WidgetModel model)
    {
        if (model is not Vector2Model known)
            return;
        widget = known;
        ShowLabel(known.Label);
        SetFieldsValues(known.Value);
        base.Init(model);
    }

    public override void SetFieldsValues(Vector2 value) => Show(new Vector3(value, 0));

    public override void DropToDefault() => widget?.Value = widget.DefaultValue;
}

public sealed class Vector3View : VectorView<Vector3>
{
    private Vector3Model? widget;

    protected override Vector3 Number
    {
        get => widget?.Value ?? default;
        set => widget?.Value = value;
    }

    public override void Init(WidgetModel model)
    {
        if (model is not Vector3Model known)
            return;
        widget = known;
        ShowLabel(known.Label);
        SetFieldsValues(known.Value);
        base.Init(model);
    }

    public override void SetFieldsValues(Vector3 value) => Show(value);

    public override void DropToDefault() => widget?.Value = widget.DefaultValue;

    public void OnZDrag(PointerEvent pointer) => Drag(2, pointer);
}
