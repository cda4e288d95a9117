using System.Text.Json;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Controls;

/// <summary>
/// Maps keys to actions. To use it, make a copy and load the player's own keys: <c>var hotkeys = DataAsset.Copy(authored);
/// hotkeys.SetUserSettings(settings); hotkeys.LoadSavegame();</c>
/// </summary>
public sealed class StandaloneHotkeysConfigurationData : DataAsset
{
    private static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    public HotkeyMapConfiguration[] keys = [];

    /// <summary>Keys with a fixed purpose, which can't be assigned to an action.</summary>
    [NameOf("key")] public string[] reservedKeys = [];

    private readonly Dictionary<string, HotkeyConfig> keyCodes = new(StringComparer.Ordinal);
    private UserSettings? userSettings;

    public void SetUserSettings(UserSettings settings) => userSettings = settings;

    /// <summary>Whether the action's key was pressed in this frame.</summary>
    public bool GetKeyDown(string actionName) => keyCodes.TryGetValue(actionName, out var config) && Input.Pressed(config.keyCode);

    /// <summary>Whether the action's key is held.</summary>
    public bool GetKey(string actionName) => keyCodes.TryGetValue(actionName, out var config) && Input.Held(config.keyCode);

    /// <summary>
    /// Where the held keys move the view, with −1 to 1 for each direction. The arrow keys always do that, whatever the key bindings are.
    /// </summary>
    public Vector2 GetViewMovement()
    {
        return new(Side(Key.RightArrow, nameof(HotkeyActionName.CameraRight)) - Side(Key.LeftArrow, nameof(HotkeyActionName.CameraLeft)),
            Side(Key.UpArrow, nameof(HotkeyActionName.CameraUp)) - Side(Key.DownArrow, nameof(HotkeyActionName.CameraDown)));

        int Side(Key arrow, string action) => Input.Held(arrow) || GetKey(action) ? 1 : 0;
    }

    /// <summary>Null if the action has no key.</summary>
    public HotkeyConfig? GetKeyConfig(string actionName) => keyCodes.GetValueOrDefault(actionName);

    public bool IsReservedKey(Key key)
    {
        var name = key.ToString();
        return reservedKeys.Contains(name) || Array.Exists(keys, entry => entry.readOnly && entry.mappedKey == name);
    }

    /// <summary>
    /// Replaces the authored keys with the player's own. If a stored key is missing or unreadable, the authored one stays, unless the
    /// player has assigned it to a different action.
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

    /// <summary>Applies the entries' keys after they were edited.</summary>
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

    /// <summary>Stores the keys of all entries, including the information which actions have none.</summary>
    public void SaveConfiguration()
    {
        if (userSettings == null) return;
        var list = Array.ConvertAll(keys, static entry =>
            new HotkeyConfig { actionName = entry.actionName, keyCode = HotkeyMapConfiguration.GetKeyCode(entry.mappedKey) });
        userSettings.HotkeysConfiguration = JsonSerializer.Serialize(new HotkeyConfigList { list = list }, withFields);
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
