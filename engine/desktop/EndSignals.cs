using System.Runtime.InteropServices;

namespace Engine;

/// <summary>While it lives, the system's polite requests to end (log-out, Ctrl+C, "kill") end the game as the closed window does. A second request does not wait.</summary>
internal sealed class EndSignals : IDisposable
{
    private readonly PosixSignalRegistration[] requests = Array.ConvertAll(
        [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP],
        static signal => PosixSignalRegistration.Create(signal, End)
    );

    public void Dispose() => Array.ForEach(requests, static request => request.Dispose());

    private static void End(PosixSignalContext request)
    {
        request.Cancel = !Application.IsQuitting;
        Application.Quit();
    }
}
