using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Where the window library gets no OpenGL 3.3, it logs that and crashes with the next step. So we read its log while the window opens, and end
/// the game with a reason that the player understands.
/// </summary>
internal static unsafe class MissingOpenGl
{
    private static readonly string[] errors = ["Error: 65542", "Error: 65543", "Error: 65545"]; // no OpenGL, not this version, no fitting colors

    public static void Watch()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Read);
    }

    /// <summary>From now on, the library logs nothing at all.</summary>
    public static void Rest()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.SetTraceLogCallback(null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Read(int level, sbyte* format, sbyte* values)
    {
        if (!IsMissing(format, values)) return;
        NoWindowException.OpenGl.Tell();
        Environment.Exit(1);
    }

    // Whatever is thrown here would end the game, also one that could go on.
    private static bool IsMissing(sbyte* format, sbyte* values)
    {
        try
        {
            if (!new string(format).StartsWith("GLFW: Error", StringComparison.Ordinal)) return false;
            // Windows may lack the function that puts the message together. There, the first value is simply where the values begin.
            var text = OperatingSystem.IsWindows() ? $"Error: {*(int*)values}" : Logging.GetLogMessage((nint)format, (nint)values);
            return errors.Any(text.Contains);
        }
        catch (Exception)
        {
            return false;
        }
    }
}
