using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Only repairs the vehicles around it, with or without a driver.</summary>
public sealed class EnemyRaadGyrodromeSpecialHealing : UnitHealingActionBehaviour, TargetSearcherValidator
{
    public bool IsValidTarget(TargetableBehaviour target) => target.Get<EnemyRaadVehicleBehaviour>() != null;

    public override void OnStartRunning()
    {
        PerformAbility();
        base.OnStartRunning(); // the clip is only for show
    }

    protected override void TakeEffect() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.validator = this;
    }
}
