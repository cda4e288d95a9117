using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>The few functions of a Mac that we call ourselves.</summary>
internal static unsafe partial class ObjectiveC
{
    public const string OneObject = "v@:@"; // the signature of a method that takes an object

    private const string Runtime = "/usr/lib/libobjc.dylib";

    [LibraryImport(Runtime, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Class(string name);

    [LibraryImport(Runtime, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Method(string name);

    [LibraryImport(Runtime, EntryPoint = "objc_msgSend")]
    public static partial nint Call(nint target, nint method);

    [LibraryImport(Runtime, EntryPoint = "objc_msgSend")]
    public static partial void Call(nint target, nint method, nint value);

    /// <summary>Returns the method that was there.</summary>
    [LibraryImport(Runtime, EntryPoint = "class_replaceMethod", StringMarshalling = StringMarshalling.Utf8)]
    public static partial delegate* unmanaged<nint, nint, nint, void> Replace(
        nint type, nint method, delegate* unmanaged<nint, nint, nint, void> with, string signature);
}
