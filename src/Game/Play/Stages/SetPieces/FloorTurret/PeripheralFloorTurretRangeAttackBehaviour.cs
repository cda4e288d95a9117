using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>Shoots at a random target in range, and with a second beam at a different one.</summary>
public sealed class PeripheralFloorTurretRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    private readonly CustomAttack attack = new();
    private readonly List<TargetableBehaviour> validTargets = [], helperTargets = [];

    public bool HasValidTargets()
    {
        CollectTargets();
        return validTargets.Count > 0;
    }

    public override TargetableBehaviour? FindBestTarget(Foundation.Range range, Vector2 rangeCenter)
    {
        CollectTargets();
        return validTargets.DFRandomItem();
    }

    public override void RunPassive()
    {
        base.RunPassive();
        if (Enabled) attack.Update(Time.Delta);
    }

    public override bool Fire()
    {
        var fired = base.Fire();
        var lastTarget = GetTarget();
        helperTargets.Clear();
        foreach (var target in validTargets)
            if (target != lastTarget && target != null && target.IsAlive()) helperTargets.Add(target);
        if (helperTargets.Count == 0) return fired;
        SetTarget(helperTargets.DFRandomItem());
        UpdateAnimation();
        return base.Fire();
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        ConfigurationUtils.ConfigureDamage(configuration, null, attack.searcherParameters);
        attack.range.SetRange(range);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        attack.Init(targetSearcher, Transform);
        attack.searcherParameters.source = targetable;
        attack.searcherParameters.transform = Transform;
        attack.range.SetRange(range);
    }

    private void CollectTargets()
    {
        validTargets.Clear();
        foreach (var target in attack.Targets)
            if (attack.ValidateTarget(target)) validTargets.Add(target);
    }
}
