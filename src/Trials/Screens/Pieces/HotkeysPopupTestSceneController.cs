/*
 * Shows the hotkeys in two ways: OnStart fills the panel right away, and a key opens the popup,
 * whose callback deactivates its object again.
 */
using Quellmarch.Controls;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>The keys for battles, as the options window and the title screen show them.</summary>
internal sealed class HotkeysPopupTestSceneController : Component
{
    [Authored] private StandaloneHotkeysConfigurationData _configurationTemplate = null!;
    [Authored] private StandaloneHotkeysPanelView _hotkeysPanelView = null!;
    [Authored] private StandaloneHotkeysPopup _hotkeysPopup = null!;

    protected override void OnStart()
    {
        // The panel works on a copy, so its changes stay out of the authored asset.
        _hotkeysPanelView.Configure(DataAsset.Copy(_configurationTemplate));
        TrialKeys.Of(this).Released(Key.Alpha1, "the dialog of the title", () =>
        {
            _hotkeysPopup.Object.SetActive(true);
            // Assigned before Show, and new at each opening.
            _hotkeysPopup.UserSettings = new UserSettingsPrefs();
            _hotkeysPopup.Show(() => _hotkeysPopup.Object.SetActive(false));
        });
    }
}
