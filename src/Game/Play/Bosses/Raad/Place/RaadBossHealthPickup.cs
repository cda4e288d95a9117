using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Bosses;

/// <summary>Tools and plates that only the Rarozira can pick up.</summary>
public sealed partial class RaadBossHealthPickup : PickupWithAnimation, Poolable
{
    [NameOf("sound")] private const string VoiceSound = "RaroziraAfterHealing", CapturingSound = "RaroziraRepairPickupSound";

    [Setting("health")] private float health;
    private IAudiable voiceSound = null!, capturingSound = null!;

    public void OnPooled()
    {
        capturingSound.Stop();
        capturable.fixedTargets.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        voiceSound = new AudioHandlerSoundGroup(VoiceSound);
        capturingSound = new AudioHandlerSoundGroup(CapturingSound);
        capturable.EventOnStartCapturing.Add(_ => capturingSound.Play(Transform));
        capturable.EventOnStopCapturing.Add(_ => FadeSound());
        capturable.EventOnCaptured.Add(_ => capturingSound.Stop());
    }

    protected override void GiveReward()
    {
        if (capturable.fixedTargets.Count == 0) return;
        var patient = capturable.fixedTargets[0];
        if (patient == null || patient.health == null) return;
        patient.health.Heal(health);
        voiceSound.Play(patient.Transform);
    }

    private void FadeSound()
    {
        if (capturingSound.IsPlaying()) capturingSound.FadeAndStop();
    }
}
