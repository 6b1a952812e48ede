namespace Modules.UiKit;

/// <summary>Looks of the machine in three dimensions.</summary>
public enum PowerMeterType
{
    Outline = 0,
    NoOutline = 1,
}

public interface IPowerMeter3DSettings : IPowerMeterSettings
{
    PowerMeterType PowerMeterType { get; }

    /// <summary>The room is built here.</summary>
    Transform PowerMeterRoot { get; }
}

public class PowerMeter3DSettings : PowerMeterSettings, IPowerMeter3DSettings
{
    public PowerMeterType PowerMeterType { get; set; }
    public required Transform PowerMeterRoot { get; set; }
}

/// <summary>The strength tester as a room of its own behind the buttons. The room stands as long as the screen is open.</summary>
public class PowerMeter3DScreen : PowerMeterScreenBase
{
    [Authored] private PowerMeter3DController powerMeterRoomTemplate;

    private PowerMeter3DController? room;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        var room3D = (IPowerMeter3DSettings)settings!;
        room.OrNone()?.Owner.Destroy();
        room = powerMeterRoomTemplate.Copy(room3D.PowerMeterRoot);
        room.Initialize(room3D, Strikes, room3D.PowerMeterType);
    }

    protected override void Disabled()
    {
        base.Disabled();
        room.OrNone()?.Owner.Destroy();
        room = null;
    }

    protected override Reward GetRewardItem(int index) => room!.Rewards[index];

    /// <summary>The counter is on the screen, and so is the place from which money flies to it.</summary>
    protected override Transform GetRewardPlace(int index) => Transform;
}
