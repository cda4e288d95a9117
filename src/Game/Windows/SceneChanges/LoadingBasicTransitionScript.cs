using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Windows;

/// <summary>A curtain that closes, shows the progress of loading, and opens again.</summary>
public sealed class LoadingBasicTransitionScript : LoadingAnimatedTransitionView
{
    [NameOf("sound")] public string doorOpen = "", doorClosed = "", screw = "";

    public void PlayDoorOpen() => PlaySound(doorOpen);

    public void PlayDoorClosed() => PlaySound(doorClosed);

    public void PlayScrew() => PlaySound(screw);

    // Every scene has its own sounds, and these may be missing.
    private static void PlaySound(string sound)
    {
        if (SoundMixer.Knows(sound)) SoundMixer.Play(sound);
    }
}
