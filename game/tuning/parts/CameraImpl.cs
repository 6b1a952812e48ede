namespace Kvor.Tuning;

public interface ICamera : IUpdatable<ICamera>
{
    float OrthographicSize { get; }

    /// <summary>The camera takes <see cref="OrthographicSize"/> and leaves its own ways alone.</summary>
    bool IsUaOrthographicSize { get; }
}

public sealed class CameraImpl : ICamera
{
    public event Action<ICamera>? OnUpdated;

    public float OrthographicSize
    {
        get;
        set
        {
            field = value;
            OnUpdated.Raise(this);
        }
    } = 20;

    public bool IsUaOrthographicSize
    {
        get;
        set
        {
            field = value;
            OnUpdated.Raise(this);
        }
    }
}
