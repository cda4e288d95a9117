using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Runs around in panic while it is on fire, and doesn't attack during that time.</summary>
[Setting("fearFire?.damageTime?", Into = "lastDamageTime")]
[Setting("fearFire?.cooldown?", Into = "cooldown")]
[Setting("fearFire?.damageToMove?", Into = "damageToActivate")]
public sealed partial class FearFireBehaviour : SpecialOnDamageReceivedBehaviour
{
    [Setting("fearFire?.minRange?", Into = "minRange"), Setting("fearFire?.maxRange?", Into = "maxRange")] private readonly Range movementRange = new(0, 120);
    private readonly Action<SpeedModifier> modifierConfigurator;
    [Setting("fearFire?.speedFactor?")] private float speedFactor = 1;
    private float speedModifierDuration = 1;

    public FearFireBehaviour() => modifierConfigurator = modifier => modifier.Configure(null, speedFactor, speedModifierDuration);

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
