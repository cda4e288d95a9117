using Quellmarch.Controls;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>A dialog for changing keys outside of battles. The changes take effect when it closes.</summary>
public sealed class StandaloneHotkeysPopup : Component
{
    [Authored] private StandaloneHotkeysConfigurationData configurationTemplate = null!;
    [Authored] private StandaloneHotkeysPanelView hotkeysPanel = null!;
    [Authored] private MessageTooltipScript messageTooltip = null!;

    private StandaloneHotkeysConfigurationData configuration = null!;
    private Action? closeCallback;

    /// <summary>Has to be set before it is shown.</summary>
    public UserSettings UserSettings { get; set; } = null!;

    public void Show(Action? closed)
    {
        closeCallback = closed;
        configuration.SetUserSettings(UserSettings);
        configuration.LoadSavegame();
        hotkeysPanel.Show();
        messageTooltip.Show(new() { popupCloseEnabled = false, backgroundClose = false, expanded = true }, _ => OnConfirmed());
    }

    protected override void OnCreate()
    {
        configuration = DataAsset.Copy(configurationTemplate);
        hotkeysPanel.Configure(configuration);
    }

    private void OnConfirmed()
    {
        hotkeysPanel.TakeChanges();
        var closed = closeCallback;
        closeCallback = null;
        closed?.Invoke();
    }
}
