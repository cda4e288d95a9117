namespace Quellmarch.Engine.Desktop;

/// <summary>The computer can't show the game; the message says why.</summary>
public sealed class NoWindowException(string message) : Exception(message)
{
    internal static NoWindowException OpenGl => new("No window can be opened: the game needs a display with OpenGL 3.3.");

    internal static NoWindowException Library => new(
        "The window library can't be loaded. The game needs a processor by Intel or AMD, or a Mac; on Linux, also glibc 2.35 or later, as in Ubuntu 22.04.");

    /// <summary>Players on Windows have no console, and get a message of the system.</summary>
    public void Tell()
    {
        Console.Error.WriteLine(Message);
        if (OperatingSystem.IsWindows() && User32.Console() == 0) User32.ShowMessage(0, Message, "Quellmarch", User32.ErrorMessage);
    }
}
