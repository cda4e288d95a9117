using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// Reflects lasers aimed at this unit. It turns to the nearest one and swings. At the event of the clip, the laser flies to an enemy
/// nearby or, if there is none, in a random direction.
/// </summary>
[Requires(typeof(TargetableBehaviour))]
public partial class GuardianReflectLaserAction : ActionBehaviour, Skinnable
{
    // Where a reflected laser starts, relative to the unit.
    private const float Reach = 25;
    private const float Height = 25;

    public SpriteAnimator animator = null!;

    /// <summary>The maximum random deviation of the reflected shots.</summary>
    public float randomDestinationOffset = 5;

    // For reflected shots without a target. The angles are in degrees, for a unit that faces right.
    public readonly Range deflectRandomRange = new();
    public readonly Range deflectRandomAngle = new();

    public ShiftedAnimation attackAnimation = new();

    private readonly AttackTarget attackTarget = new();
    [Setting("reflect?.damage?", Into = "searcherParameters"), Setting("reflect?.range?", Into = "range")] private readonly CustomAttack attack = new();
    private GuardianLasersManager? manager;
    private GuardianReflectableLaser? laser;
    private TargetableBehaviour targetable = null!;

    private Sprite Model => animator.Sprite!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public void UpdateSkin(string postfix) => attackAnimation.UpdateSkin(postfix);

    public override void RunPassive()
    {
        base.RunPassive();
        if (targetable.IsAlive() && targetable.CanAttack) attack.Update(Time.Delta);
    }

    public override bool Run()
    {
        if (isActive) return true;
        laser = TakeNearestLaser();
        if (laser == null) return false;
        attackTarget.LoseTarget();
        var targets = attack.Targets;
        if (targets.Count > 0) attackTarget.SetTarget(targets.DFRandomItem());
        Model.FlipX = laser.Transform.Position.X < Transform.Position.X;
        attackAnimation.Play();
        isActive = true;
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        laser = null;
    }

    protected override void OnCreate()
    {
        manager = GuardianLasersManager.Find();
        targetable = Get<TargetableBehaviour>()!;
        animator.FrameEvent.Add(OnClipEvent);
        animator.Completed.Add(OnClipCompleted);
        attackAnimation.Init(animator);
        attack.Init(new ClosestTargetSearcher(), Transform);
        (attack.searcherParameters.source, attack.searcherParameters.transform) = (targetable, Transform);
    }

    protected override void OnDestroy()
    {
        animator.FrameEvent.Remove(OnClipEvent);
        animator.Completed.Remove(OnClipCompleted);
    }

    /// <summary>The selected laser isn't available to other guardians anymore.</summary>
    private GuardianReflectableLaser? TakeNearestLaser()
    {
        if (manager == null) return null;
        GuardianReflectableLaser? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var candidate in manager.GetLasers())
        {
            if (!IsAimedAtMe(candidate)) continue;
            var distance = Vector2.DistanceSquared(candidate.Transform.Position.ToVector2(), targetable.GetPosition());
            if (distance < least) (nearest, least) = (candidate, distance);
        }
        if (nearest != null) manager.Unregister(nearest);
        return nearest;
    }

    private bool IsAimedAtMe(GuardianReflectableLaser laser) => laser.Bullet.AttackTarget.GetTarget() == targetable;

    private bool IsSwinging(Clip clip) => isActive && Enabled && ReferenceEquals(clip, attackAnimation.GetCurrentClip());

    private void OnClipEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (!IsSwinging(clip)) return;
        // The laser may have hit in the meantime, and may even have been reused for a different shot.
        if (laser == null || !laser.Object.ActiveInScene || !IsAimedAtMe(laser)) laser = TakeNearestLaser();
        if (laser != null) Deflect(laser);
        laser = null;
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (IsSwinging(clip)) StopRunning();
    }

    private void Deflect(GuardianReflectableLaser laser)
    {
        manager!.Unregister(laser);
        attackTarget.Update();
        var destination = attackTarget.HasTarget() ? attackTarget.GetTargetPosition() : GetRandomDestination();
        if (laser.Damage != null) laser.Damage.Configure(Object, laser.Damage.Damage, targetable.EnemyPlayers, null);
        var place = targetable.GetPosition();
        var origin = new Vector3(place.X + (Model.FlipX ? -Reach : Reach), place.Y, Height);
        laser.Bullet.Fire(origin, destination + Rng.InUnitSphere() * randomDestinationOffset, attackTarget, 0, 0);
    }

    private Vector3 GetRandomDestination()
    {
        var way = Utils.RandomizePositionInCircle(deflectRandomRange, deflectRandomAngle);
        if (Model.FlipX) way.X = -way.X;
        return (targetable.GetPosition() + way).ToVector3();
    }
}
