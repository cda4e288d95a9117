using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>He takes off and burns everyone below him. The power is completed when he is back on the ground.</summary>
public sealed partial class HeroDuzevuBurnPowerBehaviour : HeroPowerBehaviour
{
    private HeroDuzevuBurnAttackActionBehaviour burnAttackAction = null!;
    private TargetableBehaviour targetable = null!;
    [Setting("duration")] private float duration = 2;

    public override bool CanInvoke() => targetable.IsAlive() && burnAttackAction.CanInvoke() && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        if (targetable.IsActiveAndEnabled && targetable.IsAlive()) burnAttackAction.StartPower(duration);
        else OnPowerCompleted();
        return true;
    }

    /// <summary>Called when he dies or is called home.</summary>
    public override void EndPower()
    {
        base.EndPower();
        burnAttackAction.EndPower();
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        burnAttackAction = Get<HeroDuzevuBurnAttackActionBehaviour>()!;
        burnAttackAction.EventOnCompleted.Add(OnLanded);
    }

    protected override void OnDestroy() => burnAttackAction.EventOnCompleted.Remove(OnLanded);

    /// <summary>If he was interrupted before he took off, he keeps the charge.</summary>
    private void OnLanded()
    {
        if (IsBeingUsed() && !burnAttackAction.HasBurned) Recharge();
        OnPowerCompleted();
    }
}
