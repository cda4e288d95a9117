using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Runs around in panic while it is on fire, and doesn't attack during that time.</summary>
public class FearFireBehaviour : SpecialOnDamageReceivedBehaviour, IConfigurationReceiver
{
    private readonly Range movementRange = new(0, 120);
    private readonly Action<SpeedModifier> modifierConfigurator;
    private float speedFactor = 1;
    private float speedModifierDuration = 1;

    public FearFireBehaviour() => modifierConfigurator = modifier => modifier.Configure(null, speedFactor, speedModifierDuration);

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("fearFire", null) is not { } block) return;
        movementRange.minRange = block.GetFloat("minRange", movementRange.minRange);
        movementRange.maxRange = block.GetFloat("maxRange", movementRange.maxRange);
        lastDamageTime = block.GetFloat("damageTime", lastDamageTime);
        cooldown.total = block.GetFloat("cooldown", cooldown.total);
        damageToActivate = block.GetFloat("damageToMove", damageToActivate);
        speedFactor = block.GetFloat("speedFactor", speedFactor);
    }

    public override void OnStopRunning()
    {
        var wasRunning = isActive;
        base.OnStopRunning();
        if (!wasRunning) return;
        if (targetable!.modifiers != null) targetable.modifiers.RemoveModifier(ModifierIdentifiers.FenrirFearFireModifier);
        targetable.CanAttack = true;
    }

    protected override bool CheckDamage(DamageData damage) => damage.damageType == DamageType.Fire;

    protected override void OnStartRunning()
    {
        RunSomewhere();
        targetable!.CanAttack = false;
    }

    protected override void RunLogic()
    {
        if (NavMovement!.Move()) return;
        if (WasHurtLately) RunSomewhere();
        else StopRunning();
    }

    private void RunSomewhere()
    {
        var way = Utils.RandomizePositionInCircle(movementRange.minRange, movementRange.maxRange);
        NavMovement!.SetDestination(Transform.Position.ToVector2() + way);
        var speed = NavMovement.movement!.GetSpeed() * speedFactor;
        speedModifierDuration = speed > 0 ? way.Length() / speed : 1;
        ModifierUtils.AddModifier(targetable!.modifiers, ModifierIdentifiers.FenrirFearFireModifier, modifierConfigurator);
    }
}
