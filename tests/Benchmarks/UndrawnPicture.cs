using System.Runtime.InteropServices;

namespace Quellmarch.Benchmarks;

/// <summary>
/// Leaves out what drawing in software adds to a frame: the commands that a graphics card would carry out by itself do nothing.
/// Everything that leads to them stays, from the rules to sending sheets and vertices.
/// </summary>
internal static unsafe class UndrawnPicture
{
    /// <summary>The window library calls OpenGL through these pointers.</summary>
    private const string Triangles = "glad_glDrawElements", Lines = "glad_glDrawArrays", Clearing = "glad_glClear";

    /// <summary>For Mesa on Linux: the game then takes the renderer for a graphics card, and sends compressed sheets as they are.</summary>
    public static (string Name, string Value) Pretence => ("force_gl_renderer", "card");

    /// <summary>Holds for the open window. The next one draws again.</summary>
    public static void Begin()
    {
        var library = NativeLibrary.Load("raylib", typeof(Raylib_cs.Raylib).Assembly, null);
        *(nint*)NativeLibrary.GetExport(library, Triangles) = (nint)(delegate* unmanaged<uint, int, uint, nint, void>)&DrawTriangles;
        *(nint*)NativeLibrary.GetExport(library, Lines) = (nint)(delegate* unmanaged<uint, int, int, void>)&DrawLines;
        *(nint*)NativeLibrary.GetExport(library, Clearing) = (nint)(delegate* unmanaged<uint, void>)&Clear;
    }

    [UnmanagedCallersOnly]
    private static void DrawTriangles(uint mode, int count, uint type, nint indices) { }

    [UnmanagedCallersOnly]
    private static void DrawLines(uint mode, int first, int count) { }

    [UnmanagedCallersOnly]
    private static void Clear(uint mask) { }
}
