using Newtonsoft.Json;

namespace UaMenu.V2;

/// <summary>Place, turn and size of something in the scene.</summary>
public sealed class TransformModel : WidgetModel<TransformView>
{
    private Transform? transform;
    private Vector3 localPosition;
    private Vector3 localRotation;
    private Vector3 localScale;

    public Action? onChange;

    /// <summary>What is moved. It stays where it is when it is named here.</summary>
    public Transform? Transform
    {
        get => transform;
        set
        {
            transform = value;
            if (!value.Exists())
                return;
            LocalPosition = value.LocalPosition;
            LocalRotation = value.LocalAngles;
            LocalScale = value.LocalScale;
        }
    }

    [JsonProperty]
    public Vector3 LocalPosition
    {
        get => localPosition;
        set => Set(ref localPosition, value, static (place, value) => place.LocalPosition = value, View?.PositionModel);
    }

    /// <summary>Degrees.</summary>
    [JsonProperty]
    public Vector3 LocalRotation
    {
        get => localRotation;
        set => Set(ref localRotation, value, static (place, value) => place.LocalAngles = value, View?.RotationModel);
    }

    [JsonProperty]
    public Vector3 LocalScale
    {
        get => localScale;
        set => Set(ref localScale, value, static (place, value) => place.LocalScale = value, View?.ScaleModel);
    }

    private void Set(ref Vector3 kept, Vector3 value, Action<Transform, Vector3> move, Vector3Model? part)
    {
        if (Sameness.Of(kept, value))
            return;
        kept = value;
        if (transform.Exists())
            move(transform, value);
        if (part is null)
            return;
        part.Value = value;
        onChange.Raise(this);
        onWidgetValueChanged.Raise(this);
    }
}

public sealed class TransformView : WidgetView<TransformModel>
{
    [Authored] private Vector3View positionView;
    [Authored] private Vector3View rotationView;
    [Authored] private Vector3View scaleView;
    [Authored] private SceneObject editorObject;
    [Authored] private float initialHeight;
    [Authored] private float expandedHeight;

    /// <summary>Folds and unfolds.</summary>
    [Authored] private Button? header;

    internal Vector3Model? PositionModel { get; private set; }
    internal Vector3Model? RotationModel { get; private set; }
    internal Vector3Model? ScaleModel { get; private set; }

    public void SetEditorState(bool state) => this.Unfold(editorObject, state ? expandedHeight : initialHeight, state);

    public void SetPosition(Vector3 position) => PositionModel?.Value = position;

    public void SetRotation(Vector3 rotation) => RotationModel?.Value = rotation;

    public void SetScale(Vector3 scale) => ScaleModel?.Value = scale;

    protected override void Init(TransformModel model)
    {
        ShowLabel(model.Label);
        PositionModel = new() { Label = "Локальная позиция", Value = model.LocalPosition, onChange = value => model.LocalPosition = value };
        RotationModel = new() { Label = "Локальный поворот", Value = model.LocalRotation, onChange = value => model.LocalRotation = value };
        ScaleModel = new()
        {
            Label = "Локальный масштаб",
            Value = model.LocalScale,
            DefaultValue = Vector3.One,
            onChange = value => model.LocalScale = value,
        };
        positionView.Bind(PositionModel);
        rotationView.Bind(RotationModel);
        scaleView.Bind(ScaleModel);
        if (header is not null)
            header.Clicked += () => SetEditorState(!editorObject.IsActive);
    }
}
