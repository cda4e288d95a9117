using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>The window library sets its own arrow whenever the mouse moves, so we answer that message before it does.</summary>
internal sealed unsafe class WindowsPointer : SystemPointer
{
    private const float Notch = 120;

    private static nint answerOfLibrary, shown;

    private readonly nint window = (nint)Raylib.GetWindowHandle();
    private bool held;

    public WindowsPointer()
    {
        User32.SetInputMethod(window, 0); // a Chinese, Japanese or Korean one would take the letters; the game has no text to write
        shown = Arrow = User32.LoadCursor(0, User32.ArrowCursor);
        answerOfLibrary = User32.SetWindowLong(window, User32.MessageHandler, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Answer);
    }

    protected override nint Arrow { get; }

    protected override nint Nothing => 0;

    protected override nint Make(int width, int height, int tipX, int tipY, ReadOnlySpan<byte> premultipliedRgba)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            // Windows premultiplies the colors itself.
            var alpha = Math.Max(premultipliedRgba[i + 3], (byte)1);
            for (var part = 0; part < 3; part++) pixels[i + part] = (byte)Math.Min(premultipliedRgba[i + 2 - part] * 255 / alpha, 255);
            pixels[i + 3] = premultipliedRgba[i + 3];
        }

        var mask = new byte[(width + 15) / 16 * 2 * height];
        fixed (byte* colours = pixels, covered = mask)
        {
            var icon = new User32.IconInfo { TipX = tipX, TipY = tipY, Mask = User32.CreateBitmap(width, height, 1, 1, covered),
                Colours = User32.CreateBitmap(width, height, 1, 32, colours) };
            var cursor = User32.CreateIcon(&icon);
            User32.DeleteObject(icon.Mask);
            User32.DeleteObject(icon.Colours);
            return cursor == 0 ? Arrow : cursor;
        }
    }

    protected override void Show(nint cursor)
    {
        shown = cursor;
        if (Raylib.IsCursorOnScreen()) User32.SetCursor(cursor);
    }

    protected override void Hold(bool inside)
    {
        if (!inside)
        {
            if (held) User32.ClipCursor(null);
            held = false;
            return;
        }

        // Other programs, and every change of the window, release the pointer.
        User32.Area wanted, now;
        User32.GetClientRect(window, &wanted);
        User32.ClientToScreen(window, (User32.Point*)&wanted);
        User32.ClientToScreen(window, (User32.Point*)&wanted + 1);
        User32.GetClipCursor(&now);
        if (now != wanted) User32.ClipCursor(&wanted);
        held = true;
    }

    [UnmanagedCallersOnly]
    private static nint Answer(nint window, uint message, nint word, nint details)
    {
        if (message == User32.WheelTurned) ButtonReports.Turn((short)(word >> 16) / Notch);
        if (ButtonOf(message, word) is { } button) ButtonReports.Add(button.Key, button.Down, (short)details, (short)(details >> 16));
        if (message != User32.PointerMoved || (details & 0xffff) != User32.InsideWindow)
            return User32.CallWindowProcedure(answerOfLibrary, window, message, word, details);
        User32.SetCursor(shown);
        return 1;
    }

    private static (Key Key, bool Down)? ButtonOf(uint message, nint word) => message switch
    {
        User32.LeftDown or User32.LeftUp => (Key.Mouse0, message == User32.LeftDown),
        User32.RightDown or User32.RightUp => (Key.Mouse1, message == User32.RightDown),
        User32.MiddleDown or User32.MiddleUp => (Key.Mouse2, message == User32.MiddleDown),
        User32.OtherDown or User32.OtherUp => (word >> 16 == 1 ? Key.Mouse3 : Key.Mouse4, message == User32.OtherDown),
        _ => null,
    };
}
