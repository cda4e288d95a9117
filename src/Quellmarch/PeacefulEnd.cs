using System.Runtime.InteropServices;
using Quellmarch.Engine;

namespace Quellmarch.Program;

/// <summary>Ends the game with everything saved when the computer shuts down, or when the player logs out or stops the game from a console.</summary>
internal sealed class PeacefulEnd : IDisposable
{
    private readonly PosixSignalRegistration[] signals =
        [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT }.Select(signal => PosixSignalRegistration.Create(signal, End))];

    /// <summary>Whether the end was asked for from outside, and not in the game.</summary>
    public static bool HasCome { get; private set; }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
    }

    private static void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        HasCome = true;
        GameLoop.RequestQuit();
    }
}
