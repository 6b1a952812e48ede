namespace Kvor.Tuning;

/// <summary>A part of the interface that may be coloured for a video: when this goes, it has its own colour again.</summary>
public sealed class UaGraphicColor : Component
{
    private Graphic? graphic;
    private Color colorBackup;

    protected override void Created()
    {
        graphic = Get<Graphic>();
        colorBackup = graphic?.Color ?? default;
    }

    protected override void Destroyed()
    {
        if (graphic.Exists())
            graphic.Color = colorBackup;
    }
}
