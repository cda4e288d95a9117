/*
 * Builds one sound group at the start and plays it at this object's transform with each key
 * release. Changing soundName later has no effect.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>A sound that comes from its object's position.</summary>
internal sealed class TestSoundGroupMixer : Component
{
    [NameOf("sound")] public string soundName = "";

    protected override void OnStart()
    {
        var sound = new AudioHandlerSoundGroup(soundName);
        TrialKeys.Of(this).Released(Key.Alpha1, "the sound, from its place", () => sound.Play(Transform));
    }
}
