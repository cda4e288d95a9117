using System.Globalization;
using Quellmarch.Controls;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Settings for the mouse and the view. Every change takes effect and is stored immediately.</summary>
public sealed class StandaloneGeneralOptionsViewScript : Component
{
    public Toggle optionDoubleClickSquadQuickMenu = null!, optionShowHotkeyTooltips = null!, optionRepeatHints = null!, optionSmartCast = null!;

    /// <summary>From 0 to twice the default speed.</summary>
    public Slider maxCameraSpeedSlider = null!;

    public Label maxCameraSpeedText = null!;

    private const float MaxMultiplier = 2;

    private UserSettings userSettings = null!; // set in Configure

    public void Configure(UserSettings settings)
    {
        userSettings = settings;
        optionDoubleClickSquadQuickMenu.IsOn = settings.DoubleClickOpensSquadMenu;
        optionShowHotkeyTooltips.IsOn = settings.ShowHotkeyTooltips;
        optionRepeatHints.IsOn = settings.TutorialNotificationsEnabled;
        optionSmartCast.IsOn = settings.SmartCast;
        maxCameraSpeedSlider.Value = settings.MaxCameraSpeedMultiplier / MaxMultiplier * maxCameraSpeedSlider.Max;
        ShowSpeed(settings.MaxCameraSpeedMultiplier);
    }

    protected override void OnCreate()
    {
        optionDoubleClickSquadQuickMenu.Changed.Add(isOn => userSettings.DoubleClickOpensSquadMenu = isOn);
        optionShowHotkeyTooltips.Changed.Add(isOn => userSettings.ShowHotkeyTooltips = isOn);
        optionRepeatHints.Changed.Add(isOn => userSettings.TutorialNotificationsEnabled = isOn);
        optionSmartCast.Changed.Add(isOn => userSettings.SmartCast = isOn);
        maxCameraSpeedSlider.Changed.Add(OnSpeedChanged);
    }

    private void OnSpeedChanged(float value)
    {
        var multiplier = MaxMultiplier * value / maxCameraSpeedSlider.Max;
        userSettings.MaxCameraSpeedMultiplier = multiplier;
        ShowSpeed(multiplier);
        var view = UniqueGameObjects.GetScrollManager();
        if (view != null) view.movementVelocityMaxSpeed = multiplier * PlatformInputConfiguration.INGAME_CAMERA_MOVEMENT_MAX_SPEED;
    }

    private void ShowSpeed(float multiplier) => maxCameraSpeedText.Text = string.Format(CultureInfo.InvariantCulture, "x {0:0.0#}", multiplier);
}
