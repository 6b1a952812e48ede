namespace DevMenu;

/// <summary>Where a camera stood, and how it looked.</summary>
public sealed class CameraPreset
{
    public Vector3 position;

    /// <summary>Degrees.</summary>
    public Vector3 rotation;

    public bool isOrthographic;

    /// <summary>Half of the height that is seen, or the angle of a camera with perspective.</summary>
    public float cameraSize;

    public string alias = "";

    public static CameraPreset Of(Camera camera, string alias) =>
        new()
        {
            position = camera.Transform.Position,
            rotation = camera.Transform.WorldAngles,
            isOrthographic = camera.IsOrthographic,
            cameraSize = camera.ViewSize,
            alias = alias,
        };

    public void Apply(Camera camera)
    {
        camera.IsOrthographic = isOrthographic;
        camera.ViewSize = cameraSize;
        camera.Transform.Position = position;
        camera.Transform.Rotation = Angles.ToRotation(rotation);
    }
}

/// <summary>Authored views. What is saved while the game runs lasts until it ends.</summary>
public sealed class StaticCameraPresetsStorage : Asset
{
    private static StaticCameraPresetsStorage? instance;

    [Authored] private List<CameraPreset> cameraPresets = [];

    static StaticCameraPresetsStorage() => Runtime.AlsoReset(static () => instance = null);

    public static StaticCameraPresetsStorage Instance => instance = instance.OrNone() ?? Assets.Load<StaticCameraPresetsStorage>() ?? new StaticCameraPresetsStorage();

    public List<CameraPreset> CameraPresets => cameraPresets;
}

/// <summary>Stands on a camera and saves its view.</summary>
public sealed class StaticCameraPresets : Component
{
    /// <summary>Name of the next view that is saved.</summary>
    [Authored] private string aliasEditor = "";

    public event Action? OnPresetSaved;

    private static List<CameraPreset> Presets => StaticCameraPresetsStorage.Instance.CameraPresets;

    public void Save()
    {
        if (Get<Camera>() is not { } camera)
            return;
        Presets.Add(CameraPreset.Of(camera, MakeUniqueNonEmptyAlias(aliasEditor)));
        OnPresetSaved.Raise(this);
    }

    /// <summary>Several views may have no name. One that is taken gets a number behind it, found in a single walk over the list.</summary>
    public string MakeUniqueNonEmptyAlias(string alias)
    {
        string candidate = alias;
        foreach (var preset in Presets)
            if (alias.Length > 0 && preset.alias == candidate)
                candidate = $"{alias} {(char.IsAsciiDigit(preset.alias[^1]) ? preset.alias[^1] - '0' + 1 : 1)}";
        return candidate;
    }
}

/// <summary>The size of any camera as one number.</summary>
public static class CameraViews
{
    extension(Camera camera)
    {
        public float ViewSize
        {
            get => camera.IsOrthographic ? camera.OrthographicSize : camera.FieldOfView;
            set
            {
                if (camera.IsOrthographic)
                    camera.OrthographicSize = value;
                else
                    camera.FieldOfView = value;
            }
        }
    }
}
