using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The sound device of this computer. It pulls the mixer's stream on a thread of its own.</summary>
public sealed class SoundOutput : IDisposable
{
    // Milliseconds. A sound server that hangs, or has ended meanwhile, never answers the library: without these the game would neither begin nor end.
    private const int LongestOpening = 5000;
    private const int LongestClosing = 1000;

    private readonly AudioStream stream;

    private unsafe SoundOutput()
    {
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Pull);
        Mixer.HasOutput = true;
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Opens the device once. Without one a line in the log says so, and the game goes on in silence.</summary>
    public static SoundOutput? Open()
    {
        LibraryLog.During(static () => Task.Run(Raylib.InitAudioDevice).Wait(LongestOpening));
        if (Raylib.IsAudioDeviceReady())
            return new SoundOutput();
        Log.Warning("There is no sound device: the game plays in silence.");
        return null;
    }

    public void Dispose()
    {
        Mixer.HasOutput = false;
        Task.Run(Close).Wait(LongestClosing);
    }

    private void Close()
    {
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Pull(void* buffer, uint frames)
    {
        var stereo = new Span<float>(buffer, (int)frames * 2);
        try
        {
            if (Mixer.HasOutput)
                Mixer.Fill(stereo);
            else
                stereo.Clear();
        }
        catch (Exception fault)
        {
            // Past this call there is only native code, and the whole game would end. From now on it is silent.
            Mixer.HasOutput = false;
            stereo.Clear();
            Log.Exception(fault);
        }
    }
}
