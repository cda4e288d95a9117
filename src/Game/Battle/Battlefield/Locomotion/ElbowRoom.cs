using Quellmarch.Combat;

namespace Quellmarch.Battlefield;

/// <summary>
/// Keeps large units of the same player apart while they walk and fight, so that they don't hide each other and everyone below. They
/// only drift: on the way to the side, and in a fight within reach of their target. So it delays nobody. Resting units step aside by
/// themselves, see <see cref="RelocateOverlappingScript"/>.
/// </summary>
public sealed class ElbowRoom : Component
{
    private const float SmallestExtent = 13; // half the width of a body
    private const float Share = 1.8f; // of both half widths together; bodies may touch
    private const float Drift = 0.4f; // compared with its speed

    private static readonly List<ElbowRoom> all = [];

    private TargetableBehaviour body = null!;
    private NavMovementBehaviour? movement;
    private RangeAttack? attack;

    static ElbowRoom() => GameLoop.OnReset(all.Clear);

    public static bool IsLarge(TargetableBehaviour body) => body.attackBounds.Extents.X >= SmallestExtent;

    private Vector2 Place => body.GetPosition();

    protected override void OnCreate()
    {
        body = Get<TargetableBehaviour>()!;
        movement = Get<NavMovementBehaviour>();
        attack = Get<RangeAttack>();
    }

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);

    protected override void OnPhysicsStep()
    {
        if (all.Count < 2 || movement == null || !movement.CanMove || !body.IsAlive()) return;
        var walks = movement.IsMoving();
        var target = Exists(attack) ? attack.GetAttackTarget().GetTarget() : null;
        if (!walks && target == null) return;
        var push = GetPush();
        if (push == Vector2.Zero) return;
        if (walks) push = Sideways(push, movement.GetCurrentVelocity().UndoGamePerspective());
        var longest = Drift * movement.movement!.GetSpeed() * Time.Delta * Utils.FRAMES_PER_SECOND;
        if (push.LengthSquared() > longest * longest) push = Vector2.Normalize(push) * longest;
        var place = Place + push.ApplyGamePerspective();
        if (walks || target!.CollidesRange(place, attack!.Range.maxRange)) movement.GetNavMovement().Relocate(place, checkPhysics2d: false, checkNavMesh: true);
    }

    private static Vector2 Sideways(Vector2 push, Vector2 way) =>
        way == Vector2.Zero ? push : push - way * (Vector2.Dot(push, way) / way.LengthSquared());

    /// <summary>Away from all who are too close, as measured on the ground.</summary>
    private Vector2 GetPush()
    {
        var push = Vector2.Zero;
        var place = Place;
        foreach (var other in all)
        {
            // Most are far away, so this comes first.
            var room = Share / 2 * (body.attackBounds.Extents.X + other.body.attackBounds.Extents.X);
            var way = place - other.Place;
            if (MathF.Abs(way.X) >= room) continue;
            way = way.UndoGamePerspective();
            var distance = way.Length();
            if (distance >= room || other == this) continue;
            if (other.body.playerName != body.playerName || other.body.movementSpaceType != body.movementSpaceType || !other.body.IsAlive()) continue;
            // Two on the same spot go different ways.
            push += distance < 1 ? new Vector2(0, Object.InstanceId < other.Object.InstanceId ? room : -room) : way * (room / distance - 1);
        }
        return push;
    }
}
