using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>Answers a Mac where the window library does so in a way that bothers players.</summary>
internal static unsafe class MacAnswers
{
    public static void Begin()
    {
        ObjectiveC.Replace(ObjectiveC.Class("NSApplication"), ObjectiveC.Method("terminate:"), &End, ObjectiveC.OneObject);
        ObjectiveC.Replace(ObjectiveC.Class("GLFWContentView"), ObjectiveC.Method("interpretKeyEvents:"), &Ignore, ObjectiveC.OneObject);
    }

    /// <summary>
    /// The game is asked to close, as with the window's own button. The library would also answer that the game stays, and a Mac that is being
    /// shut down then gives up at once.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void End(nint program, nint method, nint sender) =>
        ObjectiveC.Call(ObjectiveC.Call(program, ObjectiveC.Method("delegate")), ObjectiveC.Method("applicationShouldTerminate:"), program);

    /// <summary>
    /// A Chinese, Japanese or Korean input method would open its own window for each letter; the game has no text to write. Text fields, which only
    /// trials have, get no letters on a Mac.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void Ignore(nint view, nint method, nint keys)
    {
    }
}
