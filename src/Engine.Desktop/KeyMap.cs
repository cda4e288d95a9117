using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>Translates the window library's key numbers to ours.</summary>
internal static class KeyMap
{
    private static readonly Dictionary<KeyboardKey, Key> others = new()
    {
        [KeyboardKey.Space] = Key.Space, [KeyboardKey.Apostrophe] = Key.Quote, [KeyboardKey.Comma] = Key.Comma, [KeyboardKey.Minus] = Key.Minus,
        [KeyboardKey.Period] = Key.Period, [KeyboardKey.Slash] = Key.Slash, [KeyboardKey.Semicolon] = Key.Semicolon, [KeyboardKey.Equal] = Key.Equals,
        [KeyboardKey.LeftBracket] = Key.LeftBracket, [KeyboardKey.Backslash] = Key.Backslash, [KeyboardKey.RightBracket] = Key.RightBracket,
        [KeyboardKey.Grave] = Key.BackQuote, [KeyboardKey.Escape] = Key.Escape, [KeyboardKey.Enter] = Key.Return, [KeyboardKey.Tab] = Key.Tab,
        [KeyboardKey.Backspace] = Key.Backspace, [KeyboardKey.Insert] = Key.Insert, [KeyboardKey.Delete] = Key.Delete,
        [KeyboardKey.Right] = Key.RightArrow, [KeyboardKey.Left] = Key.LeftArrow, [KeyboardKey.Down] = Key.DownArrow, [KeyboardKey.Up] = Key.UpArrow,
        [KeyboardKey.PageUp] = Key.PageUp, [KeyboardKey.PageDown] = Key.PageDown, [KeyboardKey.Home] = Key.Home, [KeyboardKey.End] = Key.End,
        [KeyboardKey.CapsLock] = Key.CapsLock, [KeyboardKey.ScrollLock] = Key.ScrollLock, [KeyboardKey.NumLock] = Key.Numlock,
        [KeyboardKey.PrintScreen] = Key.Print, [KeyboardKey.Pause] = Key.Pause, [KeyboardKey.KeyboardMenu] = Key.Menu,
        [KeyboardKey.KpDecimal] = Key.KeypadPeriod, [KeyboardKey.KpDivide] = Key.KeypadDivide, [KeyboardKey.KpMultiply] = Key.KeypadMultiply,
        [KeyboardKey.KpSubtract] = Key.KeypadMinus, [KeyboardKey.KpAdd] = Key.KeypadPlus, [KeyboardKey.KpEnter] = Key.KeypadEnter,
        [KeyboardKey.KpEqual] = Key.KeypadEquals,
        [KeyboardKey.LeftShift] = Key.LeftShift, [KeyboardKey.LeftControl] = Key.LeftControl, [KeyboardKey.LeftAlt] = Key.LeftAlt,
        [KeyboardKey.RightShift] = Key.RightShift, [KeyboardKey.RightControl] = Key.RightControl, [KeyboardKey.RightAlt] = Key.RightAlt,
        [KeyboardKey.LeftSuper] = Key.LeftCommand, [KeyboardKey.RightSuper] = Key.RightCommand,
    };

    /// <summary><see cref="Key.None"/> for keys that the game has no name for.</summary>
    public static Key KeyOf(KeyboardKey key) => key switch
    {
        >= KeyboardKey.A and <= KeyboardKey.Z => Key.A + (key - KeyboardKey.A),
        >= KeyboardKey.Zero and <= KeyboardKey.Nine => Key.Alpha0 + (key - KeyboardKey.Zero),
        >= KeyboardKey.F1 and <= KeyboardKey.F12 => Key.F1 + (key - KeyboardKey.F1),
        >= KeyboardKey.Kp0 and <= KeyboardKey.Kp9 => Key.Keypad0 + (key - KeyboardKey.Kp0),
        _ => others.GetValueOrDefault(key),
    };
}
