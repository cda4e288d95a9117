using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The options window for mouse and keyboard. Its pages are the mission, the keys and all settings.</summary>
public sealed class StandaloneGameOptionsViewScript : GameOptionsViewScript
{
    public SceneObject settingsView = null!;
    public StandaloneHotkeysPanelView hotkeysView = null!;

    /// <summary>If it is null, the key bindings that the battle uses.</summary>
    public StandaloneHotkeysConfigurationData? hotkeysConfiguration;

    public NamedImage missionTab = null!, settingsTab = null!, hotkeysTab = null!;
    public StandaloneSoundOptionsViewScript soundOptionsView = null!;
    public StandaloneGeneralOptionsViewScript generalOptionsView = null!;
    public StandaloneDebugOptionsViewScript debugOptionsView = null!;

    /// <summary>If true, the window opens on the page with the keys next time.</summary>
    [NotAuthored] public bool selectHotkeysScreen;

    private bool knowsKeys;

    private enum Tab
    {
        Mission,
        Settings,
        Keys,
    }

    public override void SetUserSettings(UserSettings settings)
    {
        base.SetUserSettings(settings);
        soundOptionsView.Configure(settings);
        generalOptionsView.Configure(settings);
    }

    public override void Open(GameOptionsHandler handler)
    {
        base.Open(handler);
        missionTab.Object.SetActive(MissionManager != null);
        if (selectHotkeysScreen) ShowHotkeysScreen();
        else if (MissionManager == null) ShowSettingsScreen();
        selectHotkeysScreen = false;
    }

    public override void HideView()
    {
        base.HideView();
        hotkeysView.TakeChanges(); // the battle is already running again
    }

    public override void ShowMissionsScreen()
    {
        ShowTab(Tab.Mission);
        base.ShowMissionsScreen();
    }

    public void ShowHotkeysScreen()
    {
        if (!knowsKeys)
        {
            var keys = SceneObject.FindFirst<StandaloneHotkeysInputController>();
            if (hotkeysConfiguration == null && keys != null) hotkeysConfiguration = keys.GetHotkeysConfiguration();
            if (hotkeysConfiguration != null) hotkeysView.Configure(hotkeysConfiguration);
            knowsKeys = hotkeysConfiguration != null;
        }

        ShowTab(Tab.Keys);
        hotkeysView.Show();
    }

    /// <summary>For the key that opens the window on this page. The player may also be assigning that key.</summary>
    public void CloseHotkeysScreen()
    {
        if (base.CanContinueByKey && hotkeysView.IsVisible() && !hotkeysView.IsEditing) Close();
    }

    public void ShowSettingsScreen()
    {
        ShowTab(Tab.Settings);
        soundOptionsView.Show();
        if (UserSettings != null) generalOptionsView.Configure(UserSettings); // a key may have changed them since
        debugOptionsView.Object.SetActive(DebugLines.Shown); // developers also see more on the ground
        debugOptionsView.Show();
    }

    /// <summary>On the page with the keys, the player may want to assign these two.</summary>
    protected override bool CanContinueByKey => base.CanContinueByKey && !hotkeysView.IsVisible();

    protected override void OnCreate()
    {
        base.OnCreate();
        missionTab.Get<Button>()!.Clicked.Add(ShowMissionsScreen);
        settingsTab.Get<Button>()!.Clicked.Add(ShowSettingsScreen);
        hotkeysTab.Get<Button>()!.Clicked.Add(ShowHotkeysScreen);
        debugOptionsView.Object.SetActive(false);
    }

    protected override void OnWindowClosed()
    {
        base.OnWindowClosed();
        hotkeysView.Hide();
    }

    private void ShowTab(Tab tab)
    {
        missionsView.SetActive(tab == Tab.Mission);
        settingsView.SetActive(tab == Tab.Settings);
        if (tab != Tab.Keys) hotkeysView.Hide();
        Mark(missionTab, tab == Tab.Mission);
        Mark(settingsTab, tab == Tab.Settings);
        Mark(hotkeysTab, tab == Tab.Keys);
    }

    private static void Mark(NamedImage tab, bool open) => tab.Show(open ? "kit_tab_open" : "kit_tab");
}
