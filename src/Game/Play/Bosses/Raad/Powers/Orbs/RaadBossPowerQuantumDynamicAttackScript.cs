namespace Quellmarch.Bosses;

/// <summary>A charge with a body of its own. It shoots orbs and stays until they have burst.</summary>
public sealed class RaadBossPowerQuantumDynamicAttackScript : RaadBossPowerAttack
{
    public RaadBossPowerChargeModelScript chargeModel = null!;

    private RaadBossPowerQuantumAttackScript attack = null!;
    private bool isDisabled;

    public override void Spawn()
    {
        attack.Spawn();
        chargeModel.Spawn();
    }

    public override void DoAttack() => chargeModel.Shoot(HandleShootEvent);

    public override void OnStartLoading() => attack.OnStartLoading();
    public override void OnStopLoading() => attack.OnStopLoading();
    public override float GetAttackDuration() => attack.GetAttackDuration();

    public override void DestroyPower()
    {
        attack.DestroyPower();
        chargeModel.Disable(() => isDisabled = true);
    }

    public override void SetHidden(bool hidden)
    {
        isDisabled = false;
        attack.SetHidden(hidden);
        chargeModel.SetHidden(hidden);
    }

    protected override void OnCreate() => attack = GetInChildren<RaadBossPowerQuantumAttackScript>()!;

    protected override void OnPhysicsStep()
    {
        if (!isDisabled || attack.IsWatching) return;
        isDisabled = false;
        EventDestroyCompleted.Raise(this);
    }

    private void HandleShootEvent()
    {
        attack.DoAttack();
        EventDoAttackCompleted.Raise(this);
    }
}
