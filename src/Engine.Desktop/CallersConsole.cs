namespace Quellmarch.Engine.Desktop;

/// <summary>On Windows, the game that players get has no console. What it prints can still be read in the one where somebody has typed its name.</summary>
public static class CallersConsole
{
    private const int Caller = -1;

    /// <summary>Only before the first line is printed, and never for a game with a window: it would end with that console.</summary>
    public static void Use()
    {
        // Otherwise the text already goes to a file, another program or a console.
        if (OperatingSystem.IsWindows() && Console.OpenStandardOutput() == Stream.Null) User32.JoinConsole(Caller);
    }
}
