using UaMenu.V2;

namespace Kvor.Tuning;

public sealed class CameraImpl : ICamera, IWidgetsCreator
{
    private const float UsualSize = 20;

    public event Action<ICamera>? OnUpdated;

    public float OrthographicSize
    {
        get;
        set
        {
            field = value;
            OnUpdated.Raise(this);
        }
    } = UsualSize;

    public bool IsUaOrthographicSize
    {
        get;
        set
        {
            field = value;
            OnUpdated.Raise(this);
        }
    }

    public void CreateWidgets(DevContent devContent, int tabIndex)
    {
        devContent.AddWidget(
            new TumblerModel { id = "camera.on", Label = "Включить отступ", Value = IsUaOrthographicSize, onChange = isOn => IsUaOrthographicSize = isOn },
            tabIndex
        );
        devContent.AddWidget(
            new SliderModel { id = "camera.size", Label = "Отступ камеры", Min = 10, Max = 70, Value = UsualSize, onChange = size => OrthographicSize = size },
            tabIndex
        );
    }
}
