using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The sound device of this computer. It pulls the mixer's stream on a thread of its own.</summary>
public static class SoundOutput
{
    private static AudioStream stream;
    private static bool isOpen;

    /// <summary>Without a device one line in the log says so, and the game goes on in silence.</summary>
    public static unsafe void Open()
    {
        if (isOpen)
            return;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Warning("There is no sound device: the game plays in silence.");
            return;
        }
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Pull);
        Raylib.PlayAudioStream(stream);
        isOpen = Mixer.HasOutput = true;
    }

    public static void Close()
    {
        if (!isOpen)
            return;
        isOpen = Mixer.HasOutput = false;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Pull(void* buffer, uint frames)
    {
        try
        {
            Mixer.Fill(new Span<float>(buffer, (int)frames * 2));
        }
        catch (Exception fault)
        {
            // Past this call there is only native code, and the whole game would end.
            Mixer.HasOutput = false;
            Log.Exception(fault);
        }
    }
}
