using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

// The steering. A missile is a point moved by forces.
public partial class MissileBehaviour
{
    private void Advance(float dt)
    {
        if (state == MissileState.Chasing) Chase(dt);
        else if (Climb(dt)) StartChasing();
        else ShowMissile();
    }

    /// <summary>Returns true when it has reached the height.</summary>
    private bool Climb(float dt)
    {
        var wanted = (launchingDestination - particle3D.position).Normalized() * particle3D.maxSpeed;
        particle3D.force += (wanted - particle3D.velocity).Limited(particle3D.maxForce);
        particle3D.Tick(dt);
        return IsWithinStep(launchingDestination, dt, 0) || HitsGround();
    }

    private void Chase(float dt)
    {
        timeToLive.Increase(dt);
        FindTargetPosition();
        var way = targetPosition - particle3D.position;
        var ahead = way.Normalized();
        particle3D.force += shouldTurnToRotate ? SteerSideways(way, ahead) : ahead * chaseForce;
        if (hackLoops)
        {
            var age = timeToLive.GetAlpha();
            particle3D.velocity *= 1 - age * MaxHackVelocityReduction;
            particle3D.velocity += ahead * (chaseForce * dt * age);
        }
        particle3D.Tick(dt);
        var arrived = IsTimeOver || IsWithinStep(targetPosition, dt, minSqrDistanceToTarget) || HitsGround();
        ShowMissile();
        if (arrived) Explode();
    }

    /// <summary>Steers at a right angle to the flight; the farther the target is off course, the stronger.</summary>
    private Vector3 SteerSideways(Vector3 way, Vector3 ahead)
    {
        var velocity = particle3D.velocity;
        var away = Vector3.Cross(velocity, Vector3.Cross(velocity, way)).Normalized();
        return away * (chaseForce * Vector3.Dot(away, ahead));
    }

    private bool IsWithinStep(Vector3 point, float dt, float tolerance) =>
        Vector3.DistanceSquared(particle3D.position, point) < (particle3D.velocity * dt).LengthSquared() + tolerance;

    private bool HitsGround() => explodeOnGroundHit && particle3D.position.Z < 0;

    /// <summary>When the target is gone, its last position is used.</summary>
    private void FindTargetPosition()
    {
        AttackTarget.Update();
        var place = AttackTarget.GetTargetPosition();
        targetPosition = (targetGround ? place with { Z = 0 } : place) + targetDestinationOffset;
    }

    private void ShowMissile()
    {
        var position = particle3D.position;
        Transform.Position = position with { Z = 0 };
        missileTransform.LocalPosition = new Vector3(0, position.Z, missileTransform.LocalPosition.Z);
        projectileBehaviour!.SetCurrentPosition3d(position);
        projectileBehaviour.CurrentDirection = projectileBehaviour.CurrentPosition - projectileBehaviour.PreviousPosition;
    }
}
