using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>Sends one spark after the other at the Rarozira.</summary>
public sealed partial class RaadBossPowerSparkAttackScript : RaadBossPowerAttack
{
    [Carries(typeof(RaadBossPowerSparkProjectileController))] public Template projectileTemplate = null!;

    /// <summary>From the charge to where a spark starts.</summary>
    public Vector3 projectileSpawnOffset = new(0, 30, 50);

    [Setting("fireCount?")] public int fireCount = 1;

    /// <summary>Seconds between two sparks.</summary>
    [Setting("fireDelay?")] public float fireDelay = 2;

    private readonly AttackTarget attackTarget = new();
    private TargetableBehaviour targetable = null!;
    private int fireRoutine;

    public override void DoAttack() => fireRoutine = Work.Start(this, Fire());
    public override void OnStartLoading() { }
    public override void OnStopLoading() => Work.Cancel(fireRoutine);
    public override void DestroyPower() => Work.Cancel(fireRoutine);
    public override float GetAttackDuration() => 0;
    public override void SetHidden(bool hidden) { }

    protected override void OnCreate() => targetable = Get<TargetableBehaviour>()!;

    private IEnumerator<Wait> Fire()
    {
        for (var i = 0; i < fireCount; i++)
        {
            if (i > 0) yield return Wait.Seconds(fireDelay);
            Launch();
        }
        EventDoAttackCompleted.Raise(this);
    }

    private void Launch()
    {
        var spark = PoolManager.Spawn(projectileTemplate);
        if (spark == null) return;
        spark.Get<ProjectileDamageScript>()!.Configure(Object, null, targetable.EnemyPlayers, null);
        attackTarget.SetTarget(RaadBossStage.FindRarozira());
        spark.Get<MissileBehaviour>()!.Fire(Transform.Position with { Z = 0 } + projectileSpawnOffset, attackTarget);
    }
}
