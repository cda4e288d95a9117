using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

/// <summary>An action that has a key, and its place in the list where the player changes it.</summary>
public sealed class HotkeyMapConfiguration
{
    public string actionName = "";

    [NameOf("text")] public string actionLocalizationKey = "";

    /// <summary>Empty: the action has no key.</summary>
    [NameOf("key")] public string mappedKey = "";

    /// <summary>Shown before the key. Nobody asks whether it is held.</summary>
    [NameOf("key")] public string mappedControlKey = "";

    /// <summary>The part of the list in which it stands.</summary>
    public int group;

    public int order;
    public bool hidden;

    /// <summary>The player can't change it, nor give its key to another action.</summary>
    public bool readOnly;

    public string MappedKeyName => GetKeyName(GetKeyCode(mappedKey));

    public string MappedControlKeyName => GetKeyName(GetKeyCode(mappedControlKey));

    /// <summary>No key for a name that there isn't.</summary>
    public static Key GetKeyCode(string keyName) => TryParse(keyName, out var key) ? key : Key.None;

    public static bool TryParse(string keyName, out Key key)
    {
        key = keyName switch { "RightApple" => Key.RightCommand, "LeftApple" => Key.LeftCommand, _ => Key.None };
        return key != Key.None || Enum.TryParse(keyName, out key) && Enum.IsDefined(key);
    }

    /// <summary>What the player reads on his keyboard.</summary>
    public static string GetKeyName(Key key) => GetLocalizationKey(key) is { } text ? Localization.GetLocalizedString(text) : Input.LabelOf(key) ?? key switch
    {
        Key.None => "",
        Key.Escape => "ESC",
        Key.Numlock => "Num Lock",
        Key.CapsLock => "Caps Lock",
        Key.ScrollLock => "Scroll Lock",
        Key.LeftControl => "Ctrl",
        Key.AltGr => "Alt Gr",
        Key.SysReq => "SysRq",
        Key.Percent => nameof(Key.Percent),
        >= Key.Exclaim and <= Key.Slash or >= Key.Colon and <= Key.At or >= Key.LeftBracket and <= Key.BackQuote => ((char)key).ToString(),
        >= Key.Alpha0 and <= Key.Alpha9 => ((char)key).ToString(),
        >= Key.Keypad0 and <= Key.Keypad9 => ((char)('0' + (key - Key.Keypad0))).ToString(),
        _ => key.ToString(),
    };

    /// <summary>The text that names a key in the player's language; null where all languages call it the same.</summary>
    public static string? GetLocalizationKey(Key key) => key switch
    {
        Key.Backspace or Key.Return or Key.Pause or Key.Space or Key.Delete or Key.Help or Key.Print or Key.Break
            or >= Key.KeypadPeriod and <= Key.PageDown => "STANDALONE_KEYBOARD_KEY_" + key.ToString().ToUpperInvariant(),
        _ => null,
    };
}
