using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Fires a missile that is already in the scene. Only works once.</summary>
internal sealed class FireMissileTestBehaviour : Component
{
    public MissileBehaviour missile = null!;
    public TargetableBehaviour target = null!;

    /// <summary>Where it climbs first, relative to its starting position.</summary>
    public Vector3 initialTarget = new(0, 0, 200);
    public Accumulator cooldown = new();

    protected override void OnPhysicsStep()
    {
        cooldown.Increase(Time.Delta);
        if (!cooldown.IsFull()) return;
        var place = missile.Transform.Position with { Z = 0 };
        var aim = new AttackTarget();
        aim.SetTarget(target);
        missile.Fire(place, place + initialTarget, aim, Vector3.Zero);
        Enabled = false;
    }
}
