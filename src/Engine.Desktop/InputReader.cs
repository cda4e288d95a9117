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
    private readonly ClickMatcher[] matchers = [new(), new(), new()];
    private readonly ClickMatcher wheelUp = new(), wheelDown = new();
    private readonly LinuxClicks? clicks = LinuxClicks.Begin();
    private readonly StringBuilder text = new();

    /// <summary>F11 or Alt+Enter was pressed. These keys belong to the window, not to the game.</summary>
    public bool WantsFullScreenChange { get; private set; }

    /// <summary>Call this once each time the window has taken its events.</summary>
    public void Read()
    {
        WantsFullScreenChange = false;
        ReadKeys();
        ReadMouse();
        ReadText();
    }

    private void ReadKeys()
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

        held.RemoveWhere(static key =>
        {
            if (Raylib.IsKeyDown(key)) return false;
            InputFeed.Release(KeyMap.KeyOf(key));
            return true;
        });
    }

    private bool IsForWindow(KeyboardKey key) =>
        key == KeyboardKey.F11 || key == KeyboardKey.Enter && (held.Contains(KeyboardKey.LeftAlt) || held.Contains(KeyboardKey.RightAlt));

    private void ReadMouse()
    {
        // The library scales the mouse for dense displays, but only until the window changes its size, so we take the raw position.
        Raylib.SetMouseScale(1, 1);
        var place = Raylib.GetMousePosition() / GameWindow.Size;
        InputFeed.MovePointer(new Vector2(place.X * Screen.Width, (1 - place.Y) * Screen.Height));
        InputFeed.TurnWheel(OperatingSystem.IsWindows() ? WindowsPointer.TakeWheel() : ReadWheel());

        for (var i = 0; i < MouseButtons; i++)
        {
            bool down = Raylib.IsMouseButtonDown((MouseButton)i);
            var missed = i < matchers.Length ? Missed(matchers[i], LinuxClicks.Buttons[i], down && !heldButtons[i]) : 0;
            for (; missed > 0 && !heldButtons[i]; missed--) InputFeed.Tap(Key.Mouse0 + i);
            if (down == heldButtons[i]) continue;
            heldButtons[i] = down;
            if (down) InputFeed.Press(Key.Mouse0 + i);
            else InputFeed.Release(Key.Mouse0 + i);
        }
    }

    /// <summary>The library keeps only the last of the wheel notches since the last frame.</summary>
    private float ReadWheel()
    {
        var last = Raylib.GetMouseWheelMoveV().Y; // the library's other function also returns sideways scrolling
        return last + Missed(wheelUp, LinuxClicks.WheelUp, last > 0) - Missed(wheelDown, LinuxClicks.WheelDown, last < 0);
    }

    /// <summary>Clicks into this window that were over before the library looked.</summary>
    private int Missed(ClickMatcher matcher, int button, bool noticed)
    {
        if (clicks == null) return 0;
        var missed = matcher.Missed(clicks.Take(button), noticed);
        return Raylib.IsCursorOnScreen() ? missed : 0;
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
