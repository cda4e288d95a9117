using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>
/// Gathers gravity at its muzzle, and throws it at an event in the clip. It prefers targets that aren't affected yet. It throws nothing
/// after its death.
/// </summary>
[ClipEvents(nameof(blastParticleAnimation))]
public sealed class RaadEnemyGravityVehicleRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    public SpriteAnimator blastParticleAnimator = null!;
    public Sprite2dCachedAnimationClip blastParticleAnimation = null!;

    public override bool Fire()
    {
        fireCount++;
        var muzzle = ApplyRangeAttackOffset(GetOrigin(), GetDestination(), Vector3.Zero).ProjectFrom3d();
        var blast = blastParticleAnimator.Transform;
        blast.Place(new Vector3(muzzle, blast.Position.Z));
        ShowBlast(1);
        blastParticleAnimator.PlayFromFrame(blastParticleAnimation.AnimationClip, 0);
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        blastParticleAnimator.Completed.Add(OnBlastCompleted);
        blastParticleAnimator.FrameEvent.Add(OnBlastEvent);
        ShowBlast(0);
        searcherParams.sorter = new TargetComparerSequence(
            [new TargetComparerByModifier(ModifierIdentifiers.RaadGravityVehicleDamageModifier), new TargetComparerByDistanceTransform(Transform)]);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        blastParticleAnimator.Stop();
        ShowBlast(0);
    }

    protected override void OnDestroy()
    {
        blastParticleAnimator.Completed.Remove(OnBlastCompleted);
        blastParticleAnimator.FrameEvent.Remove(OnBlastEvent);
    }

    private void OnBlastCompleted(SpriteAnimator animator, Clip clip) => ShowBlast(0);

    private void OnBlastEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (IsAlive && IsActiveAndEnabled) FireProjectile();
    }

    private void ShowBlast(float alpha) => blastParticleAnimator.Sprite!.Alpha = alpha;
}
