using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>His two forms: one shoots quills at enemies nearby, and the other shoots energy over long distances.</summary>
/// <remarks>The power counts as in use while he has the form with the quills.</remarks>
public sealed class HeroRizerarTransformationBehaviour : TransformingHeroPowerBehaviour
{
    [NameOf("clip")] public string specialClipSwitchToBulletsName = "";
    [NameOf("clip")] public string specialClipSwitchToEnergyName = "";
    [NameOf("sound")] public string soundSwitchBulletsName = "";
    [NameOf("sound")] public string soundSwitchEnergyName = "";
    [NameOf("sound")] public string soundSwitchBulletsTauntName = "";
    [NameOf("sound")] public string soundSwitchEnergyTauntName = "";
    public HeroRizerarBulletsRangeAttackBehaviour bulletsAttack = null!;
    public HeroRizerarEnergyRangeAttackBehaviour energyAttack = null!;

    private AudioHandlerSoundGroup soundSwitchBullets = null!, soundSwitchEnergy = null!, soundSwitchBulletsTaunt = null!, soundSwitchEnergyTaunt = null!;

    /// <summary>Raised with true for the energy form.</summary>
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
        // He is the only member of his squad, which defines how far he shoots.
        var member = Get<SquadMemberBehaviour>();
        if (member != null && member.squad != null) member.squad.attackRange.SetRange(IsEnergy() ? energyAttack.range : bulletsAttack.range);
    }

    protected override void OnChanged()
    {
        GetPowerState().IsActive = !IsEnergy();
        eventChangedMood.Raise(IsEnergy());
    }
}
