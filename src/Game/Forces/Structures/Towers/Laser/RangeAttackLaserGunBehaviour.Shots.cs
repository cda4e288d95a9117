using Quellmarch.Battlefield;

namespace Quellmarch.Structures;

// One shot from start to end.
public sealed partial class RangeAttackLaserGunBehaviour
{
    private const int ExtraLaserCount = 3;
    private const float AirTraceDuration = 0.1f, DefaultTraceDuration = 0.5f, MultipleRayTraceDuration = 0.75f; // seconds

    private readonly Accumulator traceDuration = new() { total = DefaultTraceDuration };
    private readonly BeamTracer beamTracer = new();

    /// <summary>The main laser, followed by those that fire together.</summary>
    private readonly List<(LaserGunScript Gun, BeamTracer Trace)> lasers = [];
    private LaserInstakillScript? instakillGun;
    private float traceDirection = 1; // the side from which the beams start
    private bool firesExtraLasers;

    private Span<(LaserGunScript Gun, BeamTracer Trace)> FiringLasers
    {
        get
        {
            var all = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(lasers);
            return firesExtraLasers ? all[1..] : all[..1];
        }
    }

    private void MakeGuns()
    {
        lasers.Add((MakeGun(), beamTracer));
        for (var i = 0; i < ExtraLaserCount; i++)
            lasers.Add((MakeGun(), new BeamTracer(beamTracer) { traceMaxLength = 2 * beamTracer.traceMaxLength }));
    }

    private LaserGunScript MakeGun()
    {
        var laser = gunTemplate.Instantiate(Object).Get<LaserGunScript>()!;
        laser.Transform.LocalPosition = Vector3.Zero;
        laser.SetLaserOffset(axisOffset);
        laser.Configure(rotationTracking, gun, axis, damageCooldown);
        return laser;
    }

    private void TakeInstakillGun()
    {
        if (instakillGunTemplate == null || instakillGun != null) return;
        var o = PoolManager.Spawn(instakillGunTemplate);
        if (o == null) return;
        instakillGun = o.Get<LaserInstakillScript>()!;
        o.Transform.Place(Transform.Position);
        instakillGun.SetLaserOffset(axisOffset);
        instakillGun.Configure(rotationTracking, gun, axis);
        instakillGun.EventInstakillCompleted.Add(HandleInstakillCompleted);
    }

    private void ReturnInstakillGun()
    {
        if (instakillGun == null) return;
        instakillGun.EventInstakillCompleted.Remove(HandleInstakillCompleted);
        PoolManager.ReturnToPoolOrDestroy(instakillGun.Object);
        instakillGun = null;
    }

    private void StartFiringTarget()
    {
        SetState(InternalState.Firing);
        cooldown.Reset();
        if (nextSpecial == SPECIAL_INSTAKILL)
        {
            instakillGun!.Fire(Object, attackTarget);
            instakillSound.Play(Transform);
            return;
        }
        var flies = attackTarget.GetTarget()!.movementSpaceType == MovementSpaceType.Air;
        firesExtraLasers = nextSpecial == SPECIAL_MULTIPLE_RAY && !flies;
        traceDuration.total = flies ? AirTraceDuration : firesExtraLasers ? MultipleRayTraceDuration : DefaultTraceDuration;
        traceDuration.Deplete();
        if (firesExtraLasers) SpreadTraces();
        foreach (var (laser, _) in FiringLasers)
        {
            laser.rateDamage!.projectileDamage!.Configure(Object, damage, targetable.EnemyPlayers, damageModifier);
            laser.StartFiring(attackTarget);
        }
        MoveBeams();
        (flies ? attackAirSound : attackSound).Play(Transform);
    }

    private void SpreadTraces()
    {
        var angle = Rng.Range(0f, 360f);
        for (var i = 0; i < ExtraLaserCount; i++)
            lasers[i + 1].Trace.RecalculateTraceWithAngle(GetPosition(), attackTarget, traceDirection, angle + i * 360f / ExtraLaserCount, clip: true);
    }

    private bool KeepFiring()
    {
        attackTarget.Update();
        traceDuration.Increase(Time.Delta);
        if (nextSpecial == SPECIAL_INSTAKILL) return KeepCharging();
        if (traceDuration.IsFull())
        {
            StartSearching();
            return false;
        }
        MoveBeams();
        rotationTracking.SetPointToPosition(beamTracer.Middle);
        return true;
    }

    /// <summary>If the target dies before the ray is fired, the charge is kept for a different one.</summary>
    private bool KeepCharging()
    {
        var target = attackTarget.GetTarget();
        if (target == null || !target.IsAlive())
        {
            StartSearching();
            return false;
        }
        instakillGun!.SetEndLaserPosition(target.GetPosition());
        rotationTracking.SetPointToPosition(target.GetPosition());
        return true;
    }

    private void MoveBeams()
    {
        var target = attackTarget.GetTarget();
        var flies = target != null && target.movementSpaceType == MovementSpaceType.Air;
        foreach (var (laser, trace) in FiringLasers)
            laser.SetEndLaserPosition(flies ? target!.GetTargetPoint() : trace.GetPoint(traceDuration.GetAlpha()));
    }

    private void HandleInstakillCompleted(LaserInstakillScript gun)
    {
        specialsController!.ConsumeSpecial(SPECIAL_INSTAKILL);
        nextSpecial = NoSpecial;
    }

    private void EndShot()
    {
        attackTarget.LoseTarget();
        foreach (var (laser, _) in lasers) laser.StopFiring();
        if (instakillGun != null) instakillGun.Cancel();
        if (nextSpecial == SPECIAL_MULTIPLE_RAY) specialsController!.ConsumeSpecial(SPECIAL_MULTIPLE_RAY);
        nextSpecial = NoSpecial;
    }
}
