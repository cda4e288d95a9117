using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>Sparks leap from one of the groups that he has for it. They need no time to ripen.</summary>
public sealed class RaadBossSparksSpecialAttackScript : RaadBossSpecialAttackScript
{
    /// <summary>Of sparks, and none of those that he calls.</summary>
    public RaadBossPowerGroupScript[] powerGroups = [];

    private RaadBossPowerGroupScript? currentGroup;
    private RaadBossModel model = null!; // from its creation on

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
