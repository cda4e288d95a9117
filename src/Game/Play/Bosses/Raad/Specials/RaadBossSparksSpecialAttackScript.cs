namespace Quellmarch.Bosses;

/// <summary>Sparks leap from one of his groups for this attack. They don't need time to fill up.</summary>
public sealed class RaadBossSparksSpecialAttackScript : RaadBossSpecialAttackScript
{
    /// <summary>Groups of sparks only. They can't be groups that he calls.</summary>
    public RaadBossPowerGroupScript[] powerGroups = [];

    private RaadBossPowerGroupScript? currentGroup;
    private RaadBossModel model = null!;

    public override void Init()
    {
        foreach (var group in powerGroups) group.Init();
    }

    public override void DoSpecialAttack()
    {
        currentGroup = powerGroups.Length == 0 ? null : powerGroups[Rng.Range(0, powerGroups.Length)];
        model.FireSpark(Fire, Finish);
    }

    public override void DestroySpecialAttack()
    {
        base.DestroySpecialAttack();
        foreach (var group in powerGroups) group.DestroyPowers();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        currentGroup = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        model = GetInChildren<RaadBossModel>(includeInactive: true)!;
    }

    private void Fire()
    {
        if (currentGroup != null) currentGroup.FirePower(forced: true);
    }
}
