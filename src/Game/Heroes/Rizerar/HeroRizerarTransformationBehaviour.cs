using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// His two forms: one spits quills at those who are near, the other breathes energy a long way. Interrupted, he changes all the
/// same. Home or fallen, he is the one with the quills again.
/// </summary>
/// <remarks>The power counts as in use while he has that form.</remarks>
public class HeroRizerarTransformationBehaviour : HeroPowerBehaviour, HeroEvents, Poolable
{
    private const int EnergyLayer = 1, BulletsLayer = 2; // 0 is what both forms share

    [NameOf("clip")] public string specialClipSwitchToBulletsName = "";
    [NameOf("clip")] public string specialClipSwitchToEnergyName = "";
    [NameOf("sound")] public string soundSwitchBulletsName = "";
    [NameOf("sound")] public string soundSwitchEnergyName = "";
    [NameOf("sound")] public string soundSwitchBulletsTauntName = "";
    [NameOf("sound")] public string soundSwitchEnergyTauntName = "";
    public HeroRizerarBulletsRangeAttackBehaviour bulletsAttack = null!;
    public HeroRizerarEnergyRangeAttackBehaviour energyAttack = null!;

    private Sprite2dSpriteAnimatorByLayers animator = null!; // all these from its creation on
    private TargetableBehaviour targetable = null!;
    private Clip specialClipSwitchToBullets = null!, specialClipSwitchToEnergy = null!;
    private AudioHandlerSoundGroup soundSwitchBullets = null!, soundSwitchEnergy = null!, soundSwitchBulletsTaunt = null!, soundSwitchEnergyTaunt = null!;
    private ActionsBehaviour? actions;
    private bool isEnergy;
    private bool isTransforming;

    /// <summary>True for the form of energy.</summary>
    public Event<bool> eventChangedMood { get; } = new();

    private Clip Change => isEnergy ? specialClipSwitchToBullets : specialClipSwitchToEnergy;

    public bool IsEnergy() => isEnergy;

    public void SetBullets() => SetForm(energy: false);

    public void SetEnergy() => SetForm(energy: true);

    public override bool CanInvoke() => targetable.IsAlive() && !isTransforming && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        return SwitchState();
    }

    /// <summary>Begins to change; false if he isn't there to do it.</summary>
    public bool SwitchState()
    {
        isTransforming = targetable.IsActiveAndEnabled && targetable.IsAlive();
        Perform(animator, isTransforming ? Change : null);
        return isTransforming;
    }

    public override void PlaySound()
    {
        (isEnergy ? soundSwitchBullets : soundSwitchEnergy).Play(Transform);
        (isEnergy ? soundSwitchBulletsTaunt : soundSwitchEnergyTaunt).Play(Transform);
    }

    public override void EndPower()
    {
        base.EndPower();
        SetBullets();
    }

    public void OnHeroDeploy()
    {
        animator.GetLayerSprite(EnergyLayer).Object.SetActive(true);
        animator.GetLayerSprite(BulletsLayer).Object.SetActive(true);
    }

    public void OnHeroDeployCompleted() => SetForm(isEnergy);

    public void OnHeroRecall() { }

    /// <summary>A pooled object begins as its template says, with both of his attacks.</summary>
    public void OnSpawned() => SetBullets();

    public void OnPooled() { }

    protected override void OnCreate()
    {
        animator = GetInChildren<Sprite2dSpriteAnimatorByLayers>()!;
        targetable = Get<TargetableBehaviour>()!;
        actions = Get<ActionsBehaviour>();
        specialClipSwitchToBullets = SpriteCache.Instance.GetAnimation(specialClipSwitchToBulletsName);
        specialClipSwitchToEnergy = SpriteCache.Instance.GetAnimation(specialClipSwitchToEnergyName);
        (soundSwitchBullets, soundSwitchEnergy) = (new AudioHandlerSoundGroup(soundSwitchBulletsName), new AudioHandlerSoundGroup(soundSwitchEnergyName));
        soundSwitchBulletsTaunt = new AudioHandlerSoundGroup(soundSwitchBulletsTauntName);
        soundSwitchEnergyTaunt = new AudioHandlerSoundGroup(soundSwitchEnergyTauntName);
    }

    protected override void OnAssembled()
    {
        // Only a clip makes the layers.
        animator.PlayFromFrame(specialClipSwitchToBullets, 0);
        animator.Stop();
        SetBullets();
    }

    /// <summary>However the clip ended, he has changed.</summary>
    protected override void OnPhysicsStep()
    {
        if (isTransforming && !animator.IsPlaying(Change)) SetForm(!isEnergy);
        base.OnPhysicsStep();
    }

    /// <summary>Who is beamed in is shown with all his layers.</summary>
    protected override void OnLateFrame()
    {
        var other = isEnergy ? BulletsLayer : EnergyLayer;
        if (animator.IsLayerActive(other)) animator.SetLayerActive(other, false);
    }

    private void SetForm(bool energy)
    {
        (isEnergy, isTransforming) = (energy, false);
        GetPowerState().IsActive = !energy;
        animator.SetLayerActive(EnergyLayer, energy);
        animator.SetLayerActive(BulletsLayer, !energy);
        energyAttack.Enabled = energyAttack.reload.Enabled = energy;
        bulletsAttack.Enabled = bulletsAttack.reload.Enabled = !energy;
        if (actions != null) actions.ReloadActions(); // it leaves out who is disabled
        ReachAsFar(energy ? energyAttack.range : bulletsAttack.range);
        eventChangedMood.Raise(energy);
    }

    /// <summary>His squad is he alone, and it says how far he shoots.</summary>
    private void ReachAsFar(Range range)
    {
        var member = Get<SquadMemberBehaviour>();
        if (member != null && member.squad != null) member.squad.attackRange.SetRange(range);
    }
}
