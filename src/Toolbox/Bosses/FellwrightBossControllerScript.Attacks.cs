using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

// The attacks that others tell him to make.
public partial class FellwrightBossControllerScript
{
    private const float ClawSampleDistance = 5;

    /// <summary>If there is only one target, how far from the first claw the second one comes up.</summary>
    public Interval handAttackPositionSearchInterval = new(50, 70);

    [Setting("spawnbomb_attack?.delay", 0)] private readonly Accumulator bombsDelayCooldown = new();
    private readonly Quellmarch.Foundation.Range headRange = new(), handRange = new();
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new() { targetType = TargetType.Unit, ignoreBarriers = true };
    private readonly List<TargetableBehaviour> temporaryTargets = [];
    private readonly List<Vector2> temporaryPositions = [];

    private Vector2 Position => Transform.Position.ToVector2();

    public virtual void AttackBatteryBlast()
    {
        if (BossState != BossState.Idle) return;
        SetShieldActive(false);
        BossState = BossState.BatteryBlast;
        batteryBlastHealth.SetToMax();
        regenerateBatteryBlastHealthCooldown.Fill();
        head.BatteryBlast(_ => OnChargeCompleted(), _ => Idle(), _ => EventHitPlayer.Raise(this));
        OnBatteryBlastStart();
    }

    public virtual bool AttackSpawnBomb(float searchRadius, string enemyPack) => AttackSpawnBomb(Position, searchRadius, enemyPack);

    /// <summary>Throws a bomb at the target nearest to that place. False if he is busy, or if he threw a bomb a moment ago.</summary>
    public virtual bool AttackSpawnBomb(Vector2 position, float searchRadius, string enemyPack)
    {
        if (BossState != BossState.Idle || !bombsDelayCooldown.IsFull()) return false;
        bombsDelayCooldown.Deplete();
        headRange.maxRange = searchRadius;
        var target = targetSearcher.FindTarget(searcherParams, headRange, position);
        return head.AttackBomb(target == null ? position : target.GetPosition(), enemyPack);
    }

    public virtual void AttackDreadclaw(float searchRadius) => AttackDreadclaw(Position, searchRadius);

    /// <summary>One hand attacks two of the targets near that place.</summary>
    public virtual void AttackDreadclaw(Vector2 position, float searchRadius)
    {
        var free = hands.Find(static hand => !hand.IsBusy);
        if (!IsActing || free == null) return;
        handRange.maxRange = searchRadius;
        temporaryTargets.Clear();
        targetSearcher.CollectValidTargets(searcherParams, handRange, position, temporaryTargets);
        var first = temporaryTargets.Count > 0 ? temporaryTargets[0].GetPosition() : position;
        if (temporaryTargets.Count > 1)
        {
            free.Attack(first, temporaryTargets[1].GetPosition());
            return;
        }
        temporaryPositions.Clear();
        UniqueGameObjects.GetWorld()!.GenerateRandomValidPoints(first, handAttackPositionSearchInterval, 1, temporaryPositions,
            samplePositions: true, ClawSampleDistance);
        if (temporaryPositions.Count > 0) free.Attack(first, temporaryPositions[0]);
        else if (temporaryTargets.Count > 0) free.Attack(first, first);
    }

    protected virtual void OnBatteryBlastStart() => EventBatteryBlastStarted.Raise(this);

    private void OnChargeCompleted()
    {
        SetShieldActive(true);
        regenerateBatteryBlastHealthCooldown.current = batteryBlastHealth.GetFactor() * regenerateBatteryBlastHealthCooldown.total;
    }
}
