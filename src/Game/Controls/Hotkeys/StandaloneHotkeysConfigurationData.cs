using System.Text.Json;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Controls;

/// <summary>
/// Which key does what. Whoever asks it makes a copy and loads the player's own keys into that:
/// <c>var hotkeys = DataAsset.Copy(authored); hotkeys.SetUserSettings(settings); hotkeys.LoadSavegame();</c>
/// </summary>
public sealed class StandaloneHotkeysConfigurationData : DataAsset
{
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    public HotkeyMapConfiguration[] keys = [];

    /// <summary>Keys with a work of their own, which no action can get.</summary>
    [NameOf("key")] public string[] reservedKeys = [];

    private readonly Dictionary<string, HotkeyConfig> keyCodes = new(StringComparer.Ordinal);
    private UserSettings? userSettings;

    public void SetUserSettings(UserSettings settings) => userSettings = settings;

    /// <summary>The action's key went down in this frame.</summary>
    public bool GetKeyDown(string actionName) => keyCodes.TryGetValue(actionName, out var config) && Input.Pressed(config.keyCode);

    /// <summary>The action's key is held.</summary>
    public bool GetKey(string actionName) => keyCodes.TryGetValue(actionName, out var config) && Input.Held(config.keyCode);

    /// <summary>Null for an action that has no key.</summary>
    public HotkeyConfig? GetKeyConfig(string actionName) => keyCodes.GetValueOrDefault(actionName);

    public bool IsReservedKey(Key key)
    {
        var name = key.ToString();
        return reservedKeys.Contains(name) || Array.Exists(keys, entry => entry.readOnly && entry.mappedKey == name);
    }

    /// <summary>
    /// Puts the player's own keys in the place of the authored ones. What isn't stored or can't be read keeps its authored key,
    /// unless the player has given that to another action.
    /// </summary>
    public void LoadSavegame()
    {
        if (userSettings == null)
        {
            Log.Error("Failed to load hotkeys from null UserSettings");
            return;
        }
        if (string.IsNullOrEmpty(userSettings.HotkeysConfiguration)) return;

        var stored = Read(userSettings.HotkeysConfiguration);
        foreach (var entry in keys)
            if (!entry.readOnly && stored.TryGetValue(entry.actionName, out var key))
                entry.mappedKey = key == Key.None || IsReservedKey(key) ? "" : key.ToString();
        foreach (var entry in keys)
            if (!entry.readOnly && !stored.ContainsKey(entry.actionName) && Array.Exists(keys, other => other != entry && IsGiven(other, entry.mappedKey)))
                entry.mappedKey = "";
        UpdateKeyCodes();

        bool IsGiven(HotkeyMapConfiguration other, string key) => key.Length > 0 && other.mappedKey == key && stored.ContainsKey(other.actionName);
    }

    /// <summary>Makes the entries' keys work, after they were edited.</summary>
    public void UpdateKeyCodes()
    {
        keyCodes.Clear();
        foreach (var entry in keys)
        {
            if (entry.actionName.Length == 0 || entry.mappedKey.Length == 0) continue;
            if (HotkeyMapConfiguration.TryParse(entry.mappedKey, out var key) && key != Key.None &&
                keyCodes.TryAdd(entry.actionName, new HotkeyConfig { actionName = entry.actionName, keyCode = key })) continue;
            Log.Warning($"ERROR parsing mapped hotkey for action {entry.actionName}");
            if (key == Key.None) entry.mappedKey = "";
        }
    }

    /// <summary>Stores all keys, also which actions have none.</summary>
    public void SaveConfiguration()
    {
        if (userSettings == null) return;
        var list = Array.ConvertAll(keys, entry => GetKeyConfig(entry.actionName) ?? new HotkeyConfig { actionName = entry.actionName });
        userSettings.HotkeysConfiguration = JsonSerializer.Serialize(new HotkeyConfigList { list = list }, WithFields);
    }

    protected override void OnLoaded() => UpdateKeyCodes();

    private static Dictionary<string, Key> Read(string text)
    {
        var stored = new Dictionary<string, Key>(StringComparer.Ordinal);
        var isWhole = true;
        try
        {
            foreach (var element in text.ToObject().GetProperty("list").EnumerateArray()) isWhole &= Take(element);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            isWhole = false;
        }
        if (!isWhole) Log.Warning("ERROR parsing saved hotkeys configurations");
        return stored;

        bool Take(JsonElement element) =>
            element.ValueKind == JsonValueKind.Object && element.TryGetProperty("actionName", out var name) && name.ValueKind == JsonValueKind.String &&
            element.TryGetProperty("keyCode", out var code) && code.ValueKind == JsonValueKind.Number && code.TryGetInt32(out var key) &&
            Enum.IsDefined((Key)key) && stored.TryAdd(name.GetString()!, (Key)key);
    }
}
