using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Switches the music off and on, independent of the state that the switch reports.</summary>
public sealed class ToggleMusicScript : Component
{
    public void OnToggle(bool on)
    {
        var audio = AudioSystem.Instance;
        if (audio.IsMusicMuted()) audio.UnMuteMusic();
        else audio.MuteMusic();
    }
}

/// <summary>The same for all other sounds.</summary>
public sealed class ToggleSfxScript : Component
{
    private bool muted;

    public void OnToggle(bool on)
    {
        muted = !muted;
        if (muted) AudioSystem.Instance.MuteSound();
        else AudioSystem.Instance.UnMuteSound();
    }
}
