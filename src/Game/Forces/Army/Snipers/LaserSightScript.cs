using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>A thin ray from a gun to its target, without any damage.</summary>
public class LaserSightScript : Component, Poolable
{
    /// <summary>If content sets none, the one on the same object is used.</summary>
    public RayTrackerBehaviour? rayTracker;
    public SceneObject? raySource;
    public SceneObject ray = null!;
    public SceneObject? rayEnd;
    public bool rayEndRotate = true;
    [NameOf("clip")] public string laserClipName = "";

    /// <summary>The laser isn't shown for closer targets, because it would extend beyond them.</summary>
    public float minDistanceToTarget = 50;

    protected RotationTrackingBehaviour? rotationTracking; // that of the source

    private LaserState state = LaserState.TurnedOff;
    private SpriteAnimator? laserAnimator;
    private Clip laserClip = null!;
    private SceneObject? source;
    private AttackTarget? attackTarget;

    public bool IsTurnedOff() => state == LaserState.TurnedOff;

    public void Configure(SceneObject source, AttackTarget attackTarget)
    {
        (this.source, this.attackTarget) = (source, attackTarget);
        rotationTracking = source.Get<RotationTrackingBehaviour>();
    }

    public void TurnOn()
    {
        if (!IsTurnedOff()) return;
        state = LaserState.TurnedOn;
        SetShown(true);
        if (laserAnimator != null) laserAnimator.PlayFromFrame(laserClip, 0);
        UpdateRay();
    }

    public void TurnOff()
    {
        if (IsTurnedOff()) return;
        state = LaserState.TurnedOff;
        SetShown(false);
    }

    public void OnPooled()
    {
        if (laserAnimator != null) laserAnimator.Stop();
        TurnOff();
        (source, rotationTracking, attackTarget) = (null, null, null);
    }

    /// <summary>The gun's offset from the unit on the screen, and its height.</summary>
    protected virtual Vector3 GetOffset(out float height)
    {
        var offset = rotationTracking == null ? Vector3.Zero : rotationTracking.GetDrawnPoint(AnimationsMetadataProvider.OFFSET_AIM);
        height = offset.Z;
        return offset with { Z = 0 };
    }

    protected override void OnCreate()
    {
        if (rayTracker == null) rayTracker = Get<RayTrackerBehaviour>();
        laserAnimator = ray.Get<SpriteAnimator>();
        laserClip = SpriteCache.Instance.GetAnimation(laserClipName);
        SetShown(false);
    }

    protected override void OnPhysicsStep()
    {
        if (!IsTurnedOff()) UpdateRay();
    }

    private void UpdateRay()
    {
        if (source == null || attackTarget == null) return;
        attackTarget.Update();
        var offset = GetOffset(out var height);
        Transform.Place(source.Transform.Position + offset + new Vector3(0, height, 0));
        rayTracker!.target = attackTarget.GetTargetPosition();
        if (rayEnd != null)
        {
            rayEnd.Transform.Position = new Vector3(rayTracker.ProjectedTarget, rayEnd.Transform.Position.Z);
            if (!rayEndRotate) rayEnd.Transform.Angle = 0;
        }
        var way = rayTracker.target.ToVector2() - source.Transform.Position.ToVector2();
        ray.SetActive(way.Length() >= minDistanceToTarget);
    }

    private void SetShown(bool shown)
    {
        if (raySource != null) raySource.SetActive(shown);
        ray.SetActive(shown);
        if (rayEnd != null) rayEnd.SetActive(shown);
    }
}
