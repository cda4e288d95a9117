using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Sends his oldest drone on its last flight, as long as he has any.</summary>
public sealed partial class HeroDrDiradOverchargeDroneBehaviour : AnimatedHeroPowerBehaviour
{
    [NameOf("text")] private const string NoDrone = "REFUSED_NO_DRONE";

    public HeroDrDiradDroneControllerBehaviour droneController = null!;

    /// <summary>What he says to the drone in his angry mood.</summary>
    [NameOf("sound")] public string soundSadName = "";
    [NameOf("sound")] public string soundOverchargeName = "";

    [Setting("temporaryDisableTime", 0)] private readonly Accumulator temporaryDisableCooldown = new() { total = 0.1f };
    private AudioHandlerSoundGroup soundSad = null!, soundOvercharge = null!;

    public override string Obstacle => droneController.HasDroneToOvercharge() ? "" : NoDrone;

    public override bool CanInvoke() => temporaryDisableCooldown.IsFull() && droneController.HasDroneToOvercharge() && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        temporaryDisableCooldown.Reset();
        var begins = base.InvokeSpecial(handler);
        Recharge(); // its only limit is the number of drones
        return begins;
    }

    public override void PlaySound()
    {
        if (droneController.transformationScript.IsHappy()) base.PlaySound();
        else soundSad.Play(Transform);
    }

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        ReadSettings(specialConfiguration);
        temporaryDisableCooldown.Fill();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (soundSad, soundOvercharge) = (new AudioHandlerSoundGroup(soundSadName), new AudioHandlerSoundGroup(soundOverchargeName));
    }

    protected override void OnFrame() => temporaryDisableCooldown.Increase(Time.Delta);

    protected override void StartPower()
    {
        droneController.OverchargeDrone();
        soundOvercharge.Play(Transform);
    }
}
