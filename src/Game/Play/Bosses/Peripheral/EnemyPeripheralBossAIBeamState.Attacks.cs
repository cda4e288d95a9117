using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Bosses;

// His attacks, one after the other.
public sealed partial class EnemyPeripheralBossAIBeamState
{
    private const float SecondsToLoop = 4, BlastDelay = 0.06f, TakeOffDelay = 0.1f;

    private readonly AttackTarget tempBlastAttackTarget = new();
    private int flight, loopStart;
    private PeripheralBossChargingStation? station; // where he stands, or stood last

    private IEnumerator<Wait> FireSalvo()
    {
        chargeLaserSound.Play(bossController.Transform);
        loopStart = Work.Call(bossController, SecondsToLoop, StartLoopSound);
        state = State.FiringBeams;
        bossController.TurnOnBeams(currentBeams);
        bossController.model.StartBeam();
        targeting.Reload();
        targeting.Retarget(0);
        yield return Wait.Until(beamFireTime.IsFull);
        if (IsLastSalvo) yield return Wait.While(bossController.health.IsAlive);
        beamCharges = 0;
        beamFireTime.Reset();
        bossController.TurnOffBeams();
        bossController.model.StopBeam();
        EndSalvoSounds();
        endLaserSound.Play(bossController.Transform);
        state = State.None;
    }

    private IEnumerator<Wait> MoveToChargeStation()
    {
        state = State.MovingToChargeStation;
        var stations = bossController.chargePositionsReference.Transform;
        var place = stations.Child(lastChargeStation);
        lastChargeStation = (lastChargeStation + 1) % stations.ChildCount;
        FlyTo(place);
        yield return Wait.Seconds(moveTime);
        bossController.PrepareForLandingOrTakeOff();
        bossController.model.Land();
        yield return Wait.While(bossController.model.IsInAir);
        station = place.Object.GetInChildren<PeripheralBossChargingStation>();
        if (station != null) station.Charge(beamReload.total, null);
        bossController.EnableTargetables(MovementSpaceType.Ground);
        state = State.None;
        isInChargeStation = true;
    }

    private IEnumerator<Wait> FireBlasts()
    {
        state = State.Blasting;
        blastReload.Reset();
        var (position, target) = (0, 0);
        for (var left = blastAttacks; left > 0; left--)
        {
            var targets = bossController.blastAttack.Targets;
            if (targets.Count > 0)
            {
                if (target >= targets.Count) target = 0;
                FireBlast(position, targets[^(target + 1)]);
                target = (target + 1) % targets.Count;
                position = (position + 1) % bossController.GetBlastPositionsReference.GetCount();
            }
            yield return Wait.Seconds(BlastDelay);
        }
        state = State.None;
    }

    private IEnumerator<Wait> MoveToBeamStation()
    {
        isInChargeStation = false;
        if (station != null) station.Release();
        state = State.MovingToBeamStation;
        ConfigureCycle(cycle + 1);
        yield return Wait.Seconds(TakeOffDelay);
        bossController.PrepareForLandingOrTakeOff();
        bossController.model.TakeOff();
        yield return Wait.Until(bossController.model.IsInAir);
        bossController.EnableTargetables(MovementSpaceType.Air);
        FlyTo(bossController.mainPositionReference.Transform);
        yield return Wait.Seconds(moveTime);
        state = State.None;
    }

    /// <summary>He flies to the position on the ground. The place's depth is only for drawing it, so it isn't used for him.</summary>
    private void FlyTo(Transform place) =>
        flight = Tween.Move(bossController.Object, place.Position.ToVector2().ToVector3(), moveTime).Ease(Easing.QuadInOut);

    private void FireBlast(int position, TargetableBehaviour target)
    {
        tempBlastAttackTarget.SetTarget(target);
        var blast = PoolManager.Spawn(bossController.blastProjectileTemplate);
        if (blast == null) return;
        var bullet = blast.Get<BulletProjectileScript>();
        if (bullet == null) return;
        blast.Get<ProjectileDamageScript>()!.Configure(bossController.Object, bossController.BlastDamage, bossController.GetTargetTeams, null);
        bullet.Fire(bossController.GetBlastPositionsReference.GetPosition(position), target.GetTargetPoint3d(), tempBlastAttackTarget, 0, 0);
    }

    private void StartLoopSound()
    {
        loopLaserSound.Play(bossController.Transform);
        startLaserSound.Play(bossController.Transform);
    }

    /// <summary>This includes sounds that haven't started yet.</summary>
    private void EndSalvoSounds()
    {
        Work.Cancel(loopStart);
        loopLaserSound.Stop();
    }
}
