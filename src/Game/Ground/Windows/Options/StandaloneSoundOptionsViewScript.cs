using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>The volume of sounds and music. At 0 they are switched off.</summary>
public sealed class StandaloneSoundOptionsViewScript : Component
{
    public Slider soundVolumeSlider = null!, musicVolumeSlider = null!;
    public Image soundOffImage = null!, musicOffImage = null!;

    private UserSettings userSettings = null!; // set in Configure

    public void Configure(UserSettings settings) => userSettings = settings;

    public void Show()
    {
        soundVolumeSlider.Value = userSettings.SoundsMuted ? 0 : userSettings.SoundsVolume;
        musicVolumeSlider.Value = userSettings.MusicMuted ? 0 : userSettings.MusicVolume;
        ShowSigns();
    }

    protected override void OnCreate()
    {
        soundVolumeSlider.Changed.Add(value =>
        {
            (userSettings.SoundsVolume, userSettings.SoundsMuted) = (value, value <= 0);
            ShowSigns();
        });
        musicVolumeSlider.Changed.Add(value =>
        {
            (userSettings.MusicVolume, userSettings.MusicMuted) = (value, value <= 0);
            ShowSigns();
        });
    }

    private void ShowSigns() => (soundOffImage.Enabled, musicOffImage.Enabled) = (soundVolumeSlider.Value <= 0, musicVolumeSlider.Value <= 0);
}
