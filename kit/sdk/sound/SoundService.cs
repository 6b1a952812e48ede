namespace Modules.General;

public static partial class Services
{
    public static ISoundManager? SoundManager => Found<ISoundManager>.Get();
}
