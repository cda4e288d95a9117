using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Controls;

/// <summary>Texts such as "{ShowBase} shows your base", which name an action in place of its key: the player can change that.</summary>
public static class KeysInTexts
{
    private const string Map = "hotkeys";

    /// <summary>Puts in the player's own keys. Null if one of the actions has none: then there is nothing to tell.</summary>
    public static string? Fill(string text)
    {
        if (!text.Contains('{')) return text;
        var keys = DataAsset.Copy(Assets.Load<StandaloneHotkeysConfigurationData>("", Map)!);
        keys.SetUserSettings(GameManager.GetInstance().UserSettings);
        keys.LoadSavegame();
        var names = new Dictionary<string, string>();
        foreach (var entry in keys.keys)
            if (entry.mappedKey.Length > 0) names[entry.actionName] = entry.MappedKeyName;
            else if (text.Contains($"{{{entry.actionName}}}")) return null;
        return Utils.GetDefaultTextFormatter().Format(text, names);
    }
}
