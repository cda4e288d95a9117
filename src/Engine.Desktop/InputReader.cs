using System.Numerics;
using System.Text;
using Quellmarch.Engine.Drawing;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>Reports keys, mouse and text from the window to the game.</summary>
internal sealed class InputReader
{
    private const int MouseButtons = 7;

    private readonly HashSet<KeyboardKey> held = [];
    private readonly bool[] heldButtons = new bool[MouseButtons];
    private readonly bool hasReports = OperatingSystem.IsWindows() || OperatingSystem.IsLinux() && LinuxButtons.Listen();
    private readonly StringBuilder text = new();
    private bool hadFocus;

    public InputReader()
    {
        if (!OperatingSystem.IsMacOS()) return;
        MacClicks.Listen();
        MacInputMethods.KeepOut();
    }

    /// <summary>F11 or Alt+Enter was pressed. These keys belong to the window, not to the game.</summary>
    public bool WantsFullScreenChange { get; private set; }

    /// <summary>Call this once each time the window has taken its events.</summary>
    public void Read()
    {
        WantsFullScreenChange = false;
        // The library doesn't tell in which order keys and mouse buttons were used, but Shift and Ctrl are usually held around a click.
        ReadPressedKeys();
        ReadMouse();
        ReadReleasedKeys();
        ReadText();
    }

    private void ReadPressedKeys()
    {
        // The queue also has presses that are already over.
        for (var pressed = (KeyboardKey)Raylib.GetKeyPressed(); pressed != KeyboardKey.Null; pressed = (KeyboardKey)Raylib.GetKeyPressed())
        {
            if (IsForWindow(pressed))
            {
                WantsFullScreenChange = true;
                continue;
            }

            if (!held.Add(pressed)) InputFeed.Release(KeyMap.KeyOf(pressed));
            InputFeed.Press(KeyMap.KeyOf(pressed));
        }
    }

    private void ReadReleasedKeys() => held.RemoveWhere(static key =>
    {
        if (Raylib.IsKeyDown(key)) return false;
        InputFeed.Release(KeyMap.KeyOf(key));
        return true;
    });

    private bool IsForWindow(KeyboardKey key) =>
        key == KeyboardKey.F11 || key == KeyboardKey.Enter && (held.Contains(KeyboardKey.LeftAlt) || held.Contains(KeyboardKey.RightAlt));

    private void ReadMouse()
    {
        if (hasReports) ReadReports();
        else PollButtons();
        // The library scales the mouse for dense displays, but only until the window changes its size, so we take the raw position.
        Raylib.SetMouseScale(1, 1);
        MovePointer(Raylib.GetMousePosition());
    }

    private void ReadReports()
    {
        while (ButtonReports.TryTake(out var report))
        {
            MovePointer(report.Place);
            Change(report.Button - Key.Mouse0, report.Down);
        }
        InputFeed.TurnWheel(ButtonReports.TakeWheel());

        // A button that is released over another window may never be reported.
        var hasFocus = Raylib.IsWindowFocused();
        if (hadFocus && !hasFocus)
            for (var i = 0; i < MouseButtons; i++) Change(i, down: false);
        hadFocus = hasFocus;
    }

    private void PollButtons()
    {
        MovePointer(Raylib.GetMousePosition());
        for (var i = 0; i < MouseButtons; i++)
        {
            var isNew = MacClicks.Take(i) && !heldButtons[i];
            Change(i, isNew || Raylib.IsMouseButtonDown((MouseButton)i));
        }
        InputFeed.TurnWheel(Raylib.GetMouseWheelMoveV().Y); // the library's other function also returns sideways scrolling
    }

    private void Change(int button, bool down)
    {
        if (heldButtons[button] == down) return;
        heldButtons[button] = down;
        if (down) InputFeed.Press(Key.Mouse0 + button);
        else InputFeed.Release(Key.Mouse0 + button);
    }

    private static void MovePointer(Vector2 pixel)
    {
        var place = pixel / GameWindow.Size;
        InputFeed.MovePointer(new Vector2(place.X * Screen.Width, (1 - place.Y) * Screen.Height));
    }

    private void ReadText()
    {
        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            if (Rune.IsValid(character))
                text.Append(new Rune(character).ToString());
        if (text.Length == 0) return;
        InputFeed.Type(text.ToString());
        text.Clear();
    }
}
