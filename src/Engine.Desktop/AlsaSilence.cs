using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Linux's sound library reports every missing device on the console, regardless of our
/// settings. We only want to know whether sound works.
/// </summary>
internal static unsafe class AlsaSilence
{
    public static void Begin()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var library)) return;
        if (!NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler)) return;
        delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> ignore = &Ignore;
        ((delegate* unmanaged[Cdecl]<void*, int>)setHandler)(ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }
}
