using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Bullets that push their targets, either gradually or instantly. A target that is stopped by something turns red.</summary>
internal sealed class MechanicKnockbackTestSceneController : BaseTestSceneScript
{
    private const string PushModifier = "TestBulletModifier";
    private const float RedSeconds = 0.5f;

    public Template bulletTemplate = null!;
    public TargetableBehaviour testTarget = null!;
    public float knockbackDistance = 5;

    /// <summary>The duration of a push in seconds.</summary>
    public float modifierDuration = 1;

    private readonly AttackTarget _attackTarget = new();

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Held(Key.Alpha1, "bullets from the pointer that push", () => Fire(Push));
        Keys.Held(Key.Alpha2, "bullets that move him at once", () => Fire(Move));
    }

    private static Vector2 DirectionOf(ProjectileBaseScript bullet) => bullet.GetDirection().ToVector3().Normalized().ToVector2();

    private void Fire(Action<ProjectileBaseScript, TargetableBehaviour?> onHit)
    {
        var shot = PoolManager.Spawn(bulletTemplate);
        if (shot == null) return;
        _attackTarget.SetTarget(testTarget);
        var bullet = shot.Get<BulletProjectileScript>()!;
        bullet.EventDestinationReached.Add(onHit); // the bullet may arrive immediately
        bullet.Fire(TrialField.Pointer.ToVector3(), testTarget.GetTargetPoint3d(), _attackTarget, 0, 0);
    }

    private void Push(ProjectileBaseScript bullet, TargetableBehaviour? target)
    {
        bullet.EventDestinationReached.Remove(Push);
        if (target == null || !target.CanReceiveModifier) return;
        ModifierUtils.AddModifier<RelocateModifier>(target.modifiers, PushModifier, push => push.Configure(new RelocateModifierConfiguration
        {
            duration = modifierDuration, direction = DirectionOf(bullet), distance = knockbackDistance, checkPhysics2d = true, checkNavMesh = true,
        }));
    }

    private void Move(ProjectileBaseScript bullet, TargetableBehaviour? target)
    {
        bullet.EventDestinationReached.Remove(Move);
        var movement = target == null ? null : target.Get<NavMovement>();
        if (movement == null || !movement.Relocate(DirectionOf(bullet), knockbackDistance, checkPhysics2d: true, checkNavMesh: true)) return;
        var picture = target!.GetInChildren<Sprite>()!;
        picture.SetTint(Color.FromHex(0xFF0000));
        Tween.Tint(picture.Object, Color.White, RedSeconds);
    }
}
