using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>The few Windows functions that we call ourselves.</summary>
internal static unsafe partial class User32
{
    public const int MessageHandler = -4, ArrowCursor = 32512, InsideWindow = 1;
    public const uint PointerMoved = 0x20, WheelTurned = 0x20a;
    public const uint LeftDown = 0x201, LeftUp = 0x202, RightDown = 0x204, RightUp = 0x205, MiddleDown = 0x207, MiddleUp = 0x208, OtherDown = 0x20b,
        OtherUp = 0x20c;

    public const uint ErrorMessage = 0x10;

    private const string User = "user32.dll", Graphics = "gdi32.dll", Kernel = "kernel32.dll", InputMethods = "imm32.dll";

    [LibraryImport(User, EntryPoint = "SetWindowLongPtrW")]
    public static partial nint SetWindowLong(nint window, int index, nint value);

    [LibraryImport(User, EntryPoint = "CallWindowProcW")]
    public static partial nint CallWindowProcedure(nint procedure, nint window, uint message, nint word, nint details);

    [LibraryImport(User, EntryPoint = "LoadCursorW")]
    public static partial nint LoadCursor(nint module, nint name);

    [LibraryImport(User, EntryPoint = "MapVirtualKeyW")]
    public static partial uint MapKey(uint code, uint kind);

    [LibraryImport(User)]
    public static partial nint SetCursor(nint cursor);

    [LibraryImport(User, EntryPoint = "CreateIconIndirect")]
    public static partial nint CreateIcon(IconInfo* icon);

    [LibraryImport(User)]
    public static partial int ClipCursor(Area* area);

    [LibraryImport(User)]
    public static partial int GetClipCursor(Area* area);

    [LibraryImport(User)]
    public static partial int GetClientRect(nint window, Area* area);

    [LibraryImport(User)]
    public static partial int ClientToScreen(nint window, Point* point);

    [LibraryImport(User, EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    public static partial int ShowMessage(nint window, string text, string title, uint kind);

    [LibraryImport(Kernel, EntryPoint = "GetConsoleWindow")]
    public static partial nint Console();

    [LibraryImport(Kernel, EntryPoint = "AttachConsole")]
    public static partial int JoinConsole(int process);

    [LibraryImport(InputMethods, EntryPoint = "ImmAssociateContext")]
    public static partial nint SetInputMethod(nint window, nint method);

    [LibraryImport(Graphics)]
    public static partial nint CreateBitmap(int width, int height, uint planes, uint bits, void* pixels);

    [LibraryImport(Graphics)]
    public static partial int DeleteObject(nint handle);

    public record struct Point(int X, int Y);

    public record struct Area(Point UpperLeft, Point LowerRight);

    /// <summary>A cursor if <see cref="IsIcon"/> is 0.</summary>
    public struct IconInfo
    {
        public int IsIcon, TipX, TipY;
        public nint Mask, Colours;
    }
}
