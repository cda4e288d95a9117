using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>
/// A visiting overseer takes aim before he fires his missiles, and a mark on the ground shows where they will land. They land there even if nobody
/// is left, so his settings need a "retargetRange" of 0.
/// </summary>
public sealed class OverseerAim : Component
{
    private const float Flight = 3.6f; // seconds from the first launch until the last missile has landed

    public Template markTemplate = null!;

    /// <summary>Seconds before he fires. The missiles need almost as long to get there.</summary>
    public float aiming = 2;

    private PeripheralOverseerMissileAttackScript? missiles; // only set while he is there
    private SceneObject? mark; // only set while he aims

    public void Watch(SceneObject overseer)
    {
        missiles = overseer.Get<PeripheralOverseerMissileAttackScript>()!;
        missiles.RaiseFireEvent.Add(FireAtMark);
        Delay(aiming);
    }

    public void Stop()
    {
        if (missiles == null) return;
        missiles.RaiseFireEvent.Remove(FireAtMark);
        Delay(-aiming);
        missiles = null;
        Remove();
    }

    protected override void OnPhysicsStep()
    {
        if (missiles == null) return;
        if (!missiles.IsActive) Remove(); // something has stopped him
        else if (mark == null && missiles.GetTarget() is { Exists: true } target) Show(target.GetPosition());
    }

    private void Show(Vector2 place)
    {
        mark = PoolManager.Spawn(markTemplate);
        if (mark != null) mark.Transform.SetPosition2(place);
    }

    private void Remove()
    {
        if (mark != null) PoolManager.ReturnToPoolOrDestroy(mark);
        mark = null;
    }

    private void Delay(float seconds)
    {
        missiles!.fireTimeCooldown.total += seconds;
        missiles.damageCooldown.cooldown += seconds;
    }

    private void FireAtMark(RangeAttackBehaviour attack, AttackTarget target)
    {
        if (mark == null) return;
        target.LoseTarget();
        target.SetTargetPosition(mark.Transform.Position with { Z = 0 });
        Work.Call(mark, Flight, PoolManager.ReturnToPoolOrDestroy, mark);
        mark = null;
    }
}
