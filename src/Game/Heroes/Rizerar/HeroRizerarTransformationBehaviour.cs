using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>His two forms: one spits quills at those who are near, the other breathes energy a long way.</summary>
/// <remarks>The power counts as in use while he has the one with the quills.</remarks>
public class HeroRizerarTransformationBehaviour : TransformingHeroPowerBehaviour
{
    [NameOf("clip")] public string specialClipSwitchToBulletsName = "";
    [NameOf("clip")] public string specialClipSwitchToEnergyName = "";
    [NameOf("sound")] public string soundSwitchBulletsName = "";
    [NameOf("sound")] public string soundSwitchEnergyName = "";
    [NameOf("sound")] public string soundSwitchBulletsTauntName = "";
    [NameOf("sound")] public string soundSwitchEnergyTauntName = "";
    public HeroRizerarBulletsRangeAttackBehaviour bulletsAttack = null!;
    public HeroRizerarEnergyRangeAttackBehaviour energyAttack = null!;

    // From its creation on.
    private AudioHandlerSoundGroup soundSwitchBullets = null!, soundSwitchEnergy = null!, soundSwitchBulletsTaunt = null!, soundSwitchEnergyTaunt = null!;

    /// <summary>True for the form of energy.</summary>
    public Event<bool> eventChangedMood { get; } = new();

    protected override int FirstLayer => 2;
    protected override int SecondLayer => 1;

    public bool IsEnergy() => HasSecondLook;

    public void SetBullets() => SetLook(second: false);

    public void SetEnergy() => SetLook(second: true);

    public override void PlaySound()
    {
        (IsEnergy() ? soundSwitchBullets : soundSwitchEnergy).Play(Transform);
        (IsEnergy() ? soundSwitchBulletsTaunt : soundSwitchEnergyTaunt).Play(Transform);
    }

    public override void OnHeroDeployCompleted() => SetLook(IsEnergy());

    protected override (string ToSecond, string ToFirst) GetClipNames() => (specialClipSwitchToEnergyName, specialClipSwitchToBulletsName);

    protected override void OnCreate()
    {
        base.OnCreate();
        (soundSwitchBullets, soundSwitchEnergy) = (new AudioHandlerSoundGroup(soundSwitchBulletsName), new AudioHandlerSoundGroup(soundSwitchEnergyName));
        soundSwitchBulletsTaunt = new AudioHandlerSoundGroup(soundSwitchBulletsTauntName);
        soundSwitchEnergyTaunt = new AudioHandlerSoundGroup(soundSwitchEnergyTauntName);
    }

    protected override void ChooseAttack()
    {
        energyAttack.Enabled = energyAttack.reload.Enabled = IsEnergy();
        bulletsAttack.Enabled = bulletsAttack.reload.Enabled = !IsEnergy();
        // His squad is he alone, and it says how far he shoots.
        var member = Get<SquadMemberBehaviour>();
        if (member != null && member.squad != null) member.squad.attackRange.SetRange(IsEnergy() ? energyAttack.range : bulletsAttack.range);
    }

    protected override void OnChanged()
    {
        GetPowerState().IsActive = !IsEnergy();
        eventChangedMood.Raise(IsEnergy());
    }
}
