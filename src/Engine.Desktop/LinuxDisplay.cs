using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>The window library crashes where it finds no display; this asks beforehand.</summary>
internal static unsafe class LinuxDisplay
{
    // The window library loads these by itself, and a minimal system lacks most of them.
    private static readonly string[] libraries = ["libX11.so.6", "libGL.so.1", "libXrandr.so.2", "libXi.so.6", "libXcursor.so.1", "libXinerama.so.1"];

    /// <summary>
    /// Stays open; 0 on other systems. A virtual display restarts when its last program disconnects, and would be gone just when
    /// the window opens.
    /// </summary>
    public static nint Connection { get; private set; }

    public static void Connect()
    {
        if (!OperatingSystem.IsLinux() || Connection != 0) return;
        var missing = libraries.Where(name => !NativeLibrary.TryLoad(name, out _)).ToList();
        if (missing.Count > 0)
            throw new NoWindowException($"The window needs system libraries that are missing: {string.Join(", ", missing)}. ./play installs them.");

        // A Chinese, Japanese or Korean input method would open its own window for each letter; the game has no text to write.
        X11.SetVariable("XMODIFIERS", "@im=none", 1);
        Connection = X11.OpenDisplay(null);
        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (Connection == 0)
            throw new NoWindowException(string.IsNullOrEmpty(name)
                ? "There is no display. ./play starts a virtual one, and --headless needs none."
                : $"The display {name} can't be opened. Without DISPLAY ./play starts a virtual one, and --headless needs none.");

        int ignored;
        if (X11.QueryExtension(Connection, "GLX", &ignored, &ignored, &ignored) == 0) throw new NoWindowException($"The display {name} has no OpenGL.");
    }
}
