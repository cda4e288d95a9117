using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Heals the vehicles around it, with and without a driver, and nobody else.</summary>
public sealed class EnemyRaadGyrodromeSpecialHealing : UnitHealingActionBehaviour, TargetSearcherValidator
{
    public bool IsValidTarget(TargetableBehaviour target) => target.Get<EnemyRaadVehicleBehaviour>() != null;

    public override void OnStartRunning()
    {
        PerformAbility();
        base.OnStartRunning(); // its clip only shows it
    }

    protected override void TakeEffect() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.validator = this;
    }
}
