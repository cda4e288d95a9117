namespace Quellmarch.Engine.Desktop;

/// <summary>Finds out what is printed on the keys of the player's keyboard. The game names keys by their positions on an English one.</summary>
internal static unsafe class KeyLabels
{
    private const int LinuxOffset = 8, CoreKeyboard = 0x100, StateSize = 32;
    private const uint LatinEnd = 0x100, UnicodeKeys = 0x01000000, CodeOfPlace = 1, LetterOfCode = 2;

    // The letters of an English keyboard, with the number that Linux and Windows give to the first key of each row.
    private static readonly (uint First, string Keys)[] rows = [(12, "-="), (16, "qwertyuiop[]"), (30, "asdfghjkl;'`"), (43, "\\zxcvbnm,./")];

    /// <summary>Keys that can't be identified keep their English names.</summary>
    public static void Report()
    {
        foreach (var (first, keys) in rows)
            for (var i = 0; i < keys.Length; i++)
                InputFeed.Label((Key)keys[i], Find(first + (uint)i) is var letter && letter > ' ' ? char.ToUpperInvariant((char)letter).ToString() : null);
        if (OperatingSystem.IsMacOS()) InputFeed.Label(Key.F11, "Option + Return"); // F11 itself belongs to the system there
    }

    private static uint Find(uint place)
    {
        if (OperatingSystem.IsWindows()) return User32.MapKey(User32.MapKey(place, CodeOfPlace), LetterOfCode) & char.MaxValue;
        var display = OperatingSystem.IsLinux() ? LinuxDisplay.Connection : 0;
        if (display == 0) return 0;
        var state = stackalloc byte[StateSize]; // starts with the active layout
        if (X11.GetKeyboardState(display, CoreKeyboard, state) != 0) return 0;
        var symbol = (uint)X11.KeySymbol(display, place + LinuxOffset, state[0], 0);
        return symbol < LatinEnd ? symbol : symbol > UnicodeKeys && symbol <= UnicodeKeys + char.MaxValue ? symbol - UnicodeKeys : 0;
    }
}
