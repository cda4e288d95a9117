using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Windows;

/// <summary>A curtain that closes, shows how far the next scene is, and opens.</summary>
public sealed class LoadingBasicTransitionScript : LoadingAnimatedTransitionView
{
    [NameOf("sound")] public string doorOpen = "", doorClosed = "", screw = "";

    public void PlayDoorOpen() => PlaySound(doorOpen);

    public void PlayDoorClosed() => PlaySound(doorClosed);

    public void PlayScrew() => PlaySound(screw);

    // A scene brings its own sounds, and may lack these.
    private static void PlaySound(string sound)
    {
        if (SoundMixer.Knows(sound)) SoundMixer.Play(sound);
    }
}
