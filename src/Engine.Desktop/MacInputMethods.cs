using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// A Chinese, Japanese or Korean input method would open its own window for each letter; the game has no text to write.
/// Text fields, which only trials have, get no letters on a Mac.
/// </summary>
internal static unsafe class MacInputMethods
{
    public static void KeepOut() =>
        ObjectiveC.Replace(ObjectiveC.Class("GLFWContentView"), ObjectiveC.Method("interpretKeyEvents:"), &Ignore, ObjectiveC.OneObject);

    [UnmanagedCallersOnly]
    private static void Ignore(nint view, nint method, nint keys)
    {
    }
}
