using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A beam that reaches its target immediately.</summary>
public class BaseRayScript : ProjectileBaseScript
{
    /// <summary>The length of the ray's picture in world units.</summary>
    public float scaleFactorDiv = 165;

    /// <summary>Stretches the ray slightly, so that it ends inside its target.</summary>
    public float scaleX = 1.1f;

    /// <summary>Seconds between the shot and the hit.</summary>
    public float hitTime = 0.01f;

    [NameOf("clip")] public string rayAnimationName = "fellwright_spitterbug_ray";
    public Layer.LayerName layerName = Layer.LayerName.Bullets;

    private readonly Accumulator hitCooldown = new();
    private Vector3 origin;
    private EffectsController? effectsController;

    public override Vector3 GetOrigin() => origin;

    public virtual void Fire(Vector3 origin, Vector3 destination, AttackTarget attackTarget)
    {
        this.origin = origin;
        AttackTarget.CopyFromAttackTarget(attackTarget);
        var way = destination.ProjectFrom3d() - origin.ProjectFrom3d();
        projectileBehaviour!.SetCurrentPosition3d(origin);
        projectileBehaviour.CurrentDirection = way;
        Draw(way);
        OnFired();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var world = UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
    }

    protected override void OnPhysicsStep()
    {
        hitCooldown.total = hitTime;
        AttackTarget.Update();
        if (!hitCooldown.IsDue(Time.Delta)) return;
        projectileBehaviour!.SetCurrentPosition3d(AttackTarget.GetTargetPosition());
        OnDestinationReached(AttackTarget.GetTarget());
    }

    /// <summary>The picture fades by itself and doesn't follow the target.</summary>
    private void Draw(Vector2 way)
    {
        var ray = effectsController == null ? null : effectsController.CreateGenericParticle();
        if (ray == null) return;
        ray.PlayAnimation(rayAnimationName, randomStartTime: false);
        ray.SetPosition3d(origin);
        ray.layerScript!.SetLayer(layerName);
        ray.sprite!.Scale = ray.sprite.Scale with { X = way.Length() / scaleFactorDiv * scaleX };
        ray.Transform.LocalAngle = float.RadiansToDegrees(way.CCPToAngle());
        ray.CheckVisibility();
    }
}
