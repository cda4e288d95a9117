using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>The window library crashes where it finds no display; this asks beforehand.</summary>
internal static unsafe class LinuxDisplay
{
    // The window library loads them by itself, and most are not there on a bare system.
    private static readonly string[] Libraries = ["libX11.so.6", "libGL.so.1", "libXrandr.so.2", "libXi.so.6", "libXcursor.so.1", "libXinerama.so.1"];

    public static void Check()
    {
        if (!OperatingSystem.IsLinux()) return;
        var missing = Libraries.Where(name => !NativeLibrary.TryLoad(name, out _)).ToList();
        if (missing.Count > 0)
            throw new NoWindowException($"The window needs system libraries that are missing: {string.Join(", ", missing)}. ./play installs them.");

        var x11 = NativeLibrary.Load(Libraries[0]);
        var open = (delegate* unmanaged[Cdecl]<byte*, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
        var close = (delegate* unmanaged[Cdecl]<nint, int>)NativeLibrary.GetExport(x11, "XCloseDisplay");
        var display = open(null);
        if (display == 0)
            throw new NoWindowException($"There is no display{(Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 } name ? $" {name}" : "")}. ./play starts a virtual one, and --headless needs none.");
        close(display);
    }
}
