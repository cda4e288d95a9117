using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A net around a unit, with sounds when it closes and when it tears.</summary>
public sealed class HeroSparasNetModifierEffectsControllerScript : ModifierEffectsControllerGenericScript
{
    [NameOf("sound")] public string netLoopStartSoundName = "";
    [NameOf("sound")] public string netRemoveSoundName = "";

    private IAudiable netLoopStartSound = null!, netRemoveSound = null!;

    public override void CreateEffects(Transform target)
    {
        netLoopStartSound.Play(target);
        base.CreateEffects(target);
    }

    public override void Remove()
    {
        netRemoveSound.Play(Transform);
        netLoopStartSound.Stop();
        base.Remove();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        netLoopStartSound = new AudioHandlerSoundGroup(netLoopStartSoundName);
        netRemoveSound = new AudioHandlerSoundGroup(netRemoveSoundName);
    }
}
