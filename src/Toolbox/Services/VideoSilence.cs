using Quellmarch.Meta;

namespace Quellmarch.Toolbox;

/// <summary>Mutes the game while a video plays, and then restores the previous volume.</summary>
internal sealed class VideoSilence(UserSettings settings)
{
    private bool wasMusicMuted, wasSoundMuted, isSilent;

    public void Begin()
    {
        if (isSilent) return;
        (wasMusicMuted, wasSoundMuted, isSilent) = (settings.MusicMuted, settings.SoundsMuted, true);
        (settings.MusicMuted, settings.SoundsMuted) = (true, true);
    }

    public void End()
    {
        if (!isSilent) return;
        isSilent = false;
        (settings.MusicMuted, settings.SoundsMuted) = (wasMusicMuted, wasSoundMuted);
    }
}
