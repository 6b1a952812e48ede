using System.Globalization;
using DevMenu;

namespace UaMenu.V2;

/// <summary>Chooses a camera, changes its view, pushes it along, and brings saved views back.</summary>
public abstract class CameraUtilitiesModel : WidgetModel<CameraUtilitiesView>
{
    public override bool ShouldBeSerialized { get; set; }
}

public sealed class CameraUtilitiesView : WidgetView
{
    private readonly List<Camera> cameras = [];
    private int selectedCamera = -1;

    /// <summary>The list shows the first one until another is chosen.</summary>
    private int selectedPreset;

    /// <summary>Where the template's size slider ends. It goes on for a camera that sees more, or choosing that one would change it.</summary>
    private float usualEnd;

    /// <summary>Where the chosen camera stood when it was chosen.</summary>
    private Vector3 originalPosition;

    [Authored] private Dropdown cameraDropdown;
    [Authored] private Button enumerateCamerasButton;
    [Authored] private Dropdown presetsDropdown;
    [Authored] private Button applyPresetButton;
    [Authored] private Slider cameraSizeSlider;
    [Authored] private Slider cameraDistanceSlider;
    [Authored] private Label cameraSizeLabel;
    [Authored] private Label cameraDistanceLabel;

    private static List<CameraPreset> Presets => StaticCameraPresetsStorage.Instance.CameraPresets;

    private Camera? Selected => selectedCamera >= 0 && selectedCamera < cameras.Count ? cameras[selectedCamera].OrNone() : null;

    public override void Init(WidgetModel model) => Init();

    public void Init()
    {
        enumerateCamerasButton.Clicked += OnEnumerateCamerasClick;
        cameraDropdown.Changed += OnCameraChanged;
        cameraSizeSlider.Changed += OnCameraSizeChanged;
        cameraDistanceSlider.Changed += OnCameraDistanceChanged;
        applyPresetButton.Clicked += OnApplyPreset;
        presetsDropdown.Changed += OnPresetChanged;
        usualEnd = cameraSizeSlider.Max;
        EnumerateCameraPresets();
        SetCameraControlsVisibility(false);
    }

    protected override void Destroyed() => Forget();

    public void OnEnumerateCamerasClick()
    {
        Forget();
        World.All(cameras);
        cameras.RemoveAll(static camera => !camera.IsRunning);
        cameraDropdown.Owner.IsActive = cameras.Count > 0;
        if (cameras.Count == 0)
            return;
        cameraDropdown.Options = cameras.ConvertAll(static camera => camera.Name);
        foreach (var camera in cameras)
            if (camera.Get<StaticCameraPresets>() is { } keeper)
                keeper.OnPresetSaved += OnPresetSaved;
        cameraDropdown.Value = 0;
        OnCameraChanged(0);
    }

    public void OnCameraChanged(int index)
    {
        selectedCamera = index;
        if (Selected is not { } camera)
            return;
        originalPosition = camera.Transform.Position;
        SetCameraControlsVisibility(true);
        EnumerateCameraPresets();
        UpdateCameraControls(index);
    }

    public void OnCameraSizeChanged(float value)
    {
        cameraSizeLabel.Text = Written(value);
        Selected?.ViewSize = value;
    }

    public void OnCameraDistanceChanged(float value)
    {
        cameraDistanceLabel.Text = Written(value);
        if (Selected is { } camera)
            camera.Transform.Position = originalPosition + camera.Transform.Forward * value;
    }

    public void OnPresetChanged(int index) => selectedPreset = index;

    public void OnApplyPreset() => ApplyPreset(selectedPreset);

    public void OnPresetSaved()
    {
        EnumerateCameraPresets();
        UpdatePresetsVisibility();
    }

    private void EnumerateCameraPresets()
    {
        if (Presets.Count > 0)
            presetsDropdown.Options = [.. Presets.Select(static (preset, i) => preset.alias.Length > 0 ? preset.alias : $"Preset #{i + 1}")];
    }

    private void SetCameraControlsVisibility(bool isVisible)
    {
        foreach (var control in (ReadOnlySpan<Component>)[presetsDropdown, applyPresetButton, cameraSizeSlider, cameraDistanceSlider, cameraSizeLabel, cameraDistanceLabel])
            control.Owner.IsActive = isVisible;
    }

    private void UpdateCameraControls(int index)
    {
        float size = cameras[index].ViewSize;
        cameraSizeSlider.Max = Math.Max(usualEnd, size);
        cameraSizeSlider.Value = size;
        cameraSizeLabel.Text = Written(size);
        cameraDistanceSlider.Value = 0;
        cameraDistanceLabel.Text = "0";
        UpdatePresetsVisibility();
    }

    private void UpdatePresetsVisibility() =>
        presetsDropdown.Owner.IsActive = applyPresetButton.Owner.IsActive = Presets.Count > 0;

    private void ApplyPreset(int index)
    {
        if (index >= 0 && index < Presets.Count && Selected is { } camera)
            Presets[index].Apply(camera);
    }

    private void Forget()
    {
        foreach (var camera in cameras)
            if (camera.Exists() && camera.Get<StaticCameraPresets>() is { } keeper)
                keeper.OnPresetSaved -= OnPresetSaved;
        cameras.Clear();
    }

    private static string Written(float value) => value.ToString("F1", CultureInfo.CurrentCulture);
}
