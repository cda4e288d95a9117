/*
 * Adds three sounds to a burning area. Init plays the start sound and the loop together, and
 * FinishEffect replaces the loop with the end sound. The sounds are created in OnCreate, which has
 * to run before the others.
 */
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Ground on which sparks of the Raad's boss dance. It can be heard as long as it lasts.</summary>
public sealed class RaadBossSparkAreaEffect : FireAreaEffectDamageScript
{
    [NameOf("sound")] public string sparkStartSoundName = "";
    [NameOf("sound")] public string sparkLoopSoundName = "";
    [NameOf("sound")] public string sparkEndSoundName = "";

    private IAudiable startSound = null!, loopSound = null!, endSound = null!;

    public override void Init(GenericAreaDamageConfiguration configuration, Damage? explosionDamage)
    {
        base.Init(configuration, explosionDamage);
        startSound.Play(Transform);
        loopSound.Play(Transform);
    }

    public override void FinishEffect()
    {
        // The sounds change before the base class finishes the area, while its transform is still
        // in place.
        loopSound.Stop();
        endSound.Play(Transform);
        base.FinishEffect();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        // Catches an area that is pooled without FinishEffect, which would otherwise leave the
        // loop playing.
        if (loopSound.IsPlaying()) loopSound.Stop();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        startSound = new AudioHandlerSoundGroup(sparkStartSoundName);
        loopSound = new AudioHandlerSoundGroup(sparkLoopSoundName);
        endSound = new AudioHandlerSoundGroup(sparkEndSoundName);
    }
}
