using Quellmarch.Engine.Content;

namespace Quellmarch.Controls;

/// <summary>An action with a key, and its position in the list where the player can change it.</summary>
public sealed class HotkeyMapConfiguration
{
    public string actionName = "";

    [NameOf("text")] public string actionLocalizationKey = "";

    /// <summary>Empty if the action has no key.</summary>
    [NameOf("key")] public string mappedKey = "";

    /// <summary>A modifier that is displayed before the key. The game doesn't check whether it is held.</summary>
    [NameOf("key")] public string mappedControlKey = "";

    /// <summary>The section of the list that shows this action.</summary>
    public int group;

    public int order;
    public bool hidden;

    /// <summary>The player can neither change this key nor assign it to a different action.</summary>
    public bool readOnly;

    public string MappedKeyName => GetKeyName(GetKeyCode(mappedKey));

    public string MappedControlKeyName => GetKeyName(GetKeyCode(mappedControlKey));

    /// <summary>The key with this name, or no key if the name is unknown.</summary>
    public static Key GetKeyCode(string keyName) => TryParse(keyName, out var key) ? key : Key.None;

    public static bool TryParse(string keyName, out Key key)
    {
        key = keyName switch { "RightApple" => Key.RightCommand, "LeftApple" => Key.LeftCommand, _ => Key.None };
        return key != Key.None || Enum.TryParse(keyName, out key) && Enum.IsDefined(key);
    }

    /// <summary>The name printed on the player's keyboard.</summary>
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

    /// <summary>The text that names a key in the player's language; null if the name is the same in all languages.</summary>
    public static string? GetLocalizationKey(Key key) => key switch
    {
        Key.Backspace or Key.Return or Key.Pause or Key.Space or Key.Delete or Key.Help or Key.Print or Key.Break
            or >= Key.KeypadPeriod and <= Key.PageDown => "STANDALONE_KEYBOARD_KEY_" + key.ToString().ToUpperInvariant(),
        _ => null,
    };
}
