using Quellmarch.Controls;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Displays a key map and lets the player change it.</summary>
public interface StandaloneHotkeysView : IEngineObject
{
    void Configure(StandaloneHotkeysConfigurationData map);
    void Show();

    /// <summary>Hides the view and applies the changes.</summary>
    void Hide();

    bool IsVisible();
}

/// <summary>All actions that the player can see, in columns. If a key is assigned to a different action, its old action has none.</summary>
public sealed class StandaloneHotkeysPanelView : Component, StandaloneHotkeysView
{
    public Template keyViewTemplate = null!;

    /// <summary>The index is the action's "group" in the key map. Rows are attached to the upper edge.</summary>
    public RectTransform[] groupContainers = [];

    public float rowHeight = 42;

    private readonly List<StandaloneHotkeysKeyConfigView> keyViews = [];
    private StandaloneHotkeysConfigurationData configuration = null!; // set in Configure
    private bool keysUpdated;

    /// <summary>True while an action waits for its new key.</summary>
    public bool IsEditing => keyViews.Exists(static view => view.IsEditing);

    public void Configure(StandaloneHotkeysConfigurationData map)
    {
        configuration = map;
        foreach (var view in keyViews) view.Object.Destroy();
        keyViews.Clear();
        var rows = new int[groupContainers.Length];
        foreach (var entry in map.keys.Where(entry => !entry.hidden).OrderBy(entry => entry.order)) AddRow(entry, rows[entry.group]++);
    }

    public void Show()
    {
        Object.SetActive(true);
        foreach (var view in keyViews) view.UpdateView();
    }

    public void Hide() => Object.SetActive(false);

    public bool IsVisible() => Object.ActiveInScene;

    /// <summary>Applies the player's changes.</summary>
    public void TakeChanges()
    {
        if (!keysUpdated) return;
        keysUpdated = false;
        configuration.UpdateKeyCodes();
    }

    // The changes are kept, whatever the reason for the view to disappear.
    protected override void OnDisable() => TakeChanges();

    private void AddRow(HotkeyMapConfiguration entry, int row)
    {
        var view = keyViewTemplate.Instantiate(groupContainers[entry.group].Object).Get<StandaloneHotkeysKeyConfigView>()!;
        view.Get<RectTransform>()!.AnchoredPosition = new Vector2(0, -row * rowHeight);
        view.Configure(entry, configuration);
        view.EventOnStartEditing.Add(OnStartEditing);
        view.EventOnEndEditing.Add(OnEndEditing);
        keyViews.Add(view);
    }

    private void OnStartEditing(HotkeyMapConfiguration entry)
    {
        foreach (var view in keyViews)
            if (view.Entry != entry) view.LeaveEditMode();
    }

    private void OnEndEditing((HotkeyMapConfiguration Entry, Key Key) end)
    {
        if (end.Key == Key.None) return;
        keysUpdated = true;
        end.Entry.mappedKey = end.Key.ToString();
        foreach (var view in keyViews)
        {
            if (view.Entry != end.Entry && !view.Entry.readOnly && view.Entry.mappedKey == end.Entry.mappedKey) view.Entry.mappedKey = "";
            view.UpdateView();
        }
        configuration.SaveConfiguration(); // the keys themselves only work once the view is closed
    }
}
