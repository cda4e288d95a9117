using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>A wounded trooper kneels to cast his shield. If he is interrupted in time, there is no shield.</summary>
public sealed partial class EnemyRaadIonTrooperShieldBehaviour : EnemyRaadShieldBehaviour, AnimatedAbility
{
    public AbilityAnimationDelegateBase abilityAnimation = null!;

    /// <summary>Shown on him while he casts.</summary>
    public Template? preShieldModifierFxTemplate;
    [NameOf("sound")] public string castSoundName = "";

    [Setting("shield?.preShieldTime?")] private readonly Accumulator shieldCastCooldown = new() { total = 3 };
    private readonly Action<BaseDurationModifier> configurePreShield;
    private IAudiable castSound = null!;
    private bool shieldCastCompleted;

    public EnemyRaadIonTrooperShieldBehaviour() => configurePreShield = shown => shown.Configure(preShieldModifierFxTemplate, float.MaxValue);

    public override void OnStartRunning()
    {
        ModifierUtils.AddModifier(targetable!.modifiers, ModifierIdentifiers.RaadIonTrooperPreShieldModifier, configurePreShield);
        shieldCastCompleted = false;
        shieldCastCooldown.Deplete();
        abilityAnimation.PlayStart(this);
    }

    public override bool Run()
    {
        if (!base.Run()) return false;
        if (shieldCastCompleted) return true;
        shieldCastCooldown.Increase(Time.Delta);
        if (!shieldCastCooldown.IsFull()) return true;
        shieldCastCompleted = true;
        abilityAnimation.PlayEnd(this);
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (targetable!.modifiers != null) targetable.modifiers.RemoveModifier(ModifierIdentifiers.RaadIonTrooperPreShieldModifier);
        abilityAnimation.Stop();
    }

    public void StartCompleted()
    {
        if (isActive) abilityAnimation.PlayMiddle(this);
    }

    public void MiddleCompleted()
    {
        if (isActive && !shieldCastCompleted) abilityAnimation.PlayMiddle(this);
    }

    public void EndCompleted()
    {
        if (isActive) StopRunning();
    }

    public void OnActionEvent()
    {
        if (!isActive) return;
        RaiseShield();
        castSound.Play(Transform);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        castSound = new AudioHandlerSoundGroup(castSoundName);
    }
}
