using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Lets an animation play its sounds by name. Names that aren't in the list are ignored.</summary>
public sealed class AnimationSoundHelper : Component
{
    [NameOf("sound")] public List<string> soundNames = [];

    private readonly Dictionary<string, IAudiable> sounds = [];

    public void PlaySound(string name) => sounds.GetValueOrDefault(name)?.Play();

    public void StopAndPlaySound(string name)
    {
        StopSound(name);
        PlaySound(name);
    }

    public void StopSound(string name) => sounds.GetValueOrDefault(name)?.Stop();

    protected override void OnCreate()
    {
        sounds.Clear();
        foreach (var name in soundNames) sounds.Add(name, new AudioHandlerSoundGroup(name));
    }
}
