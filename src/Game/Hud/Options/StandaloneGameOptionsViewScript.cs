using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The options on a machine with mouse and keys: the mission, the keys, and everything that can be set, one behind the other.</summary>
public sealed class StandaloneGameOptionsViewScript : GameOptionsViewScript
{
    public SceneObject settingsView = null!;
    public StandaloneHotkeysPanelView hotkeysView = null!;

    /// <summary>Null is the one that the battle asks.</summary>
    public StandaloneHotkeysConfigurationData? hotkeysConfiguration;

    public NamedImage missionTab = null!, settingsTab = null!, hotkeysTab = null!;
    public StandaloneSoundOptionsViewScript soundOptionsView = null!;
    public StandaloneGeneralOptionsViewScript generalOptionsView = null!;
    public StandaloneDebugOptionsViewScript debugOptionsView = null!;

    /// <summary>The next time it opens with the keys.</summary>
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
        hotkeysView.TakeChanges(); // the battle goes on already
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

    public void ShowSettingsScreen()
    {
        ShowTab(Tab.Settings);
        soundOptionsView.Show();
        debugOptionsView.Object.SetActive(DebugLines.Shown); // developers see more on the ground too
        debugOptionsView.Show();
    }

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
