using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Keys and settings, over a battle that stands still meanwhile.</summary>
public sealed class OptionsWindowScript : WindowViewAnimated
{
    public StandaloneHotkeysPanelView hotkeysView = null!;
    public SceneObject settingsView = null!;
    public StandaloneGeneralOptionsViewScript generalOptionsView = null!;
    public StandaloneSoundOptionsViewScript soundOptionsView = null!;
    public StandaloneDebugOptionsViewScript debugOptionsView = null!;
    public NamedImage hotkeysTab = null!, settingsTab = null!;
    public Button closeButton = null!;

    /// <summary>The next time it opens with the keys.</summary>
    [NotAuthored] public bool selectHotkeysScreen;

    /// <param name="map">The one that the battle asks.</param>
    public void Configure(StandaloneHotkeysConfigurationData map, UserSettings settings)
    {
        hotkeysView.Configure(map);
        generalOptionsView.Configure(settings);
        soundOptionsView.Configure(settings);
    }

    public override void OpenWindow()
    {
        GamePause.Instance.Pause();
        ShowContents(true);
        base.OpenWindow();
        ShowTab(selectHotkeysScreen);
        selectHotkeysScreen = false;
    }

    public void ShowHotkeys() => ShowTab(keys: true);

    public void ShowSettings() => ShowTab(keys: false);

    protected override void OnStart()
    {
        hotkeysTab.Get<Button>()!.Clicked.Add(ShowHotkeys);
        settingsTab.Get<Button>()!.Clicked.Add(ShowSettings);
        closeButton.Clicked.Add(Close);
        Deactivate();
        HideContents();
    }

    protected override void OnWindowClosed()
    {
        HideContents();
        GamePause.Instance.Resume();
        base.OnWindowClosed();
    }

    private void HideContents()
    {
        hotkeysView.Hide();
        settingsView.SetActive(false);
        ShowContents(false);
    }

    /// <summary>Each battle has this window, and while it is closed nobody should lay it out.</summary>
    private void ShowContents(bool shown)
    {
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.SetActive(shown);
    }

    private void ShowTab(bool keys)
    {
        if (keys) hotkeysView.Show();
        else
        {
            hotkeysView.Hide();
            soundOptionsView.Show();
            debugOptionsView.Object.SetActive(DebugLines.Shown); // developers see more on the ground too
            debugOptionsView.Show();
        }
        settingsView.SetActive(!keys);
        hotkeysTab.Show(keys ? "kit_tab_open" : "kit_tab");
        settingsTab.Show(keys ? "kit_tab" : "kit_tab_open");
    }
}
