using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>Answers a Mac where the window library does so in a way that bothers players.</summary>
internal static unsafe class MacAnswers
{
    private static delegate* unmanaged<nint, nint, nint, void> askToClose;

    public static void Begin()
    {
        if (askToClose != null) return;
        delegate* unmanaged<nint, nint, nint, nint> agree = &Agree;
        ObjectiveC.Replace(ObjectiveC.Class("NSApplication"), ObjectiveC.Method("terminate:"), &End, ObjectiveC.OneObject);
        askToClose = ObjectiveC.Replace(ObjectiveC.Class("GLFWApplicationDelegate"), ObjectiveC.Method("applicationShouldTerminate:"),
            (delegate* unmanaged<nint, nint, nint, void>)agree, "Q@:@");
        ObjectiveC.Replace(ObjectiveC.Class("GLFWContentView"), ObjectiveC.Method("interpretKeyEvents:"), &Ignore, ObjectiveC.OneObject);
    }

    /// <summary>A Mac that is being shut down asks this first. The library would refuse, and the Mac would give up at once.</summary>
    [UnmanagedCallersOnly]
    private static nint Agree(nint library, nint method, nint program) => 1;

    /// <summary>Then it would end the program on the spot. The game is asked to close instead, as with the window's own button.</summary>
    [UnmanagedCallersOnly]
    private static void End(nint program, nint method, nint sender) => askToClose(program, method, sender);

    /// <summary>
    /// A Chinese, Japanese or Korean input method would open its own window for each letter; the game has no text to write. Text fields, which only
    /// trials have, get no letters on a Mac.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void Ignore(nint view, nint method, nint keys)
    {
    }
}
