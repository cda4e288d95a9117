using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>The marine's shield. It has sounds for its beginning and its end, and pulses at each hit.</summary>
public sealed class HeroMarinePowerInvencibleModifierEffectsControllerScript : ModifierEffectsControllerGenericScript
{
    private const float PulseScale = 1.1f;
    private const float PulseTime = 0.1f;

    [NameOf("sound")] public string healingSoundName = "";
    [NameOf("sound")] public string shieldOffSoundName = "";

    private IAudiable? healingSound, shieldOffSound;

    /// <summary>The first effect is the shield.</summary>
    private ModifierEffectBaseScript? overFx;

    public override void CreateEffects(Transform target)
    {
        base.CreateEffects(target);
        overFx = effectScripts.Count > 0 ? effectScripts[0] : null;
        healingSound ??= new AudioHandlerSoundGroup(healingSoundName);
        shieldOffSound ??= new AudioHandlerSoundGroup(shieldOffSoundName);
        healingSound.Play(target);
    }

    public void DoDamageFx()
    {
        if (overFx != null) Tween.Scale(overFx.Object, Vector3.One, PulseTime).From(new Vector3(PulseScale, PulseScale, 1));
    }

    public override void Remove()
    {
        if (target != null) shieldOffSound?.Play(target);
        overFx = null;
        base.Remove();
    }
}
