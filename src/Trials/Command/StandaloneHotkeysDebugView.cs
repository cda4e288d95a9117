using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// All actions with the names that the code uses, including hidden and fixed ones. F7 shows and hides the list. Clicking an action waits
/// for its new key. Changes here only last until the end of the battle.
/// </summary>
internal sealed class StandaloneHotkeysDebugView : Component, StandaloneHotkeysView
{
    private const int Rows = 10;
    private const float RowHeight = 44, RowWidth = 300;

    private readonly List<(HotkeyMapConfiguration Entry, Label Text)> keyViews = [];
    private StandaloneHotkeysConfigurationData configuration = null!; // set by the configuration
    private Canvas canvas = null!;
    private Label prompt = null!;
    private HotkeyMapConfiguration? edited;
    private bool keysUpdated;

    public void Configure(StandaloneHotkeysConfigurationData map)
    {
        configuration = map;
        canvas = Widgets.Canvas("Keys", order: 90);
        var columns = (map.keys.Length + Rows - 1) / Rows;
        var panel = Widgets.Panel(canvas, "", 0, 0, columns * RowWidth + 24, Rows * RowHeight + 70);
        prompt = Widgets.Label(panel, "", 16, 0, -Rows * RowHeight / 2 - 8, 600, 26);
        for (var i = 0; i < map.keys.Length; i++)
        {
            var entry = map.keys[i];
            var button = Widgets.Button(panel, "Key", Tone.Blue, (i / Rows - (columns - 1) / 2f) * RowWidth, ((Rows - 1) / 2f - i % Rows) * RowHeight + 14,
                RowWidth - 8, RowHeight - 4);
            button.Clicked.Add(() => Ask(entry));
            keyViews.Add((entry, button.GetInChildren<Label>()!));
        }
        canvas.Object.SetActive(false);
    }

    public void Show()
    {
        UpdateViews();
        canvas.Object.SetActive(true);
        Time.Scale = 0;
    }

    public void Hide()
    {
        if (keysUpdated) configuration.UpdateKeyCodes();
        keysUpdated = false;
        edited = null;
        canvas.Object.SetActive(false);
        Time.Scale = 1;
    }

    public bool IsVisible() => canvas.Object.ActiveSelf;

    protected override void OnStart()
    {
        var keys = SceneObject.FindFirst<StandaloneHotkeysInputController>();
        if (keys == null) Enabled = false;
        else Configure(keys.GetHotkeysConfiguration());
    }

    protected override void OnFrame()
    {
        if (edited != null && Input.PressedKeys.Count > 0) Take(edited, Input.PressedKeys[0]);
        else if (Input.Pressed(Key.F7) && IsVisible()) Hide();
        else if (Input.Pressed(Key.F7)) Show();
    }

    private void Ask(HotkeyMapConfiguration entry)
    {
        edited = entry;
        prompt.Text = $"PRESS THE KEY FOR '{entry.actionLocalizationKey}'";
    }

    private void Take(HotkeyMapConfiguration entry, Key key)
    {
        edited = null;
        prompt.Text = "";
        if (key == Key.Escape) return;
        keysUpdated = true;
        entry.mappedKey = key.ToString();
        foreach (var (other, _) in keyViews)
            if (other != entry && other.mappedKey == entry.mappedKey) other.mappedKey = "";
        UpdateViews();
    }

    private void UpdateViews()
    {
        foreach (var (entry, text) in keyViews)
        {
            text.Text = $"{entry.actionLocalizationKey.Replace("STANDALONE_KEYBOARD_KEY_", "")}: {entry.mappedKey}";
            text.Style.Size = 13;
            text.Color = entry.mappedKey.Length == 0 ? Color.FromHex(0xff5a4d) : Color.White;
        }
    }
}
