using Modules.Corvex.Java;

namespace Modules.General;

/// <summary>
/// Whether the player is where he must be asked for his consent. A desktop does not know where it is, so it says yes:
/// who is asked once too often loses nothing.
/// </summary>
internal sealed class NativeLocation(NativeHost host)
{
    public void ZorlEEALocationManagerRequestLocation(string publisherId, float maxSeconds, JavaProxy callback) => host.Report(callback, true);

    public bool ZorlEEALocationManagerIsLocationInEEAOrUknown() => true;

    public bool ZorlEEALocationManagerIsLocationReceived() => true;
}
