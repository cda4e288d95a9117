using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>The visible part of a charge. It disappears by itself once it is discharged.</summary>
public sealed class EnemyRaadVehicleElectricityCharge : Component
{
    public SpriteAnimator animator = null!;
    public Sprite2dCachedAnimationClip chargeClip = null!;
    public Sprite2dCachedAnimationClip fireClip = null!;
    public Sprite renderer = null!;

    public void Charge()
    {
        renderer.Visible = true;
        animator.PlayFromFrame(chargeClip.AnimationClip, 0);
    }

    public void Fire() => animator.PlayFromFrame(fireClip.AnimationClip, 0);

    public void TurnOff()
    {
        animator.Stop();
        renderer.Visible = false;
    }

    protected override void OnCreate() => animator.Completed.Add(OnCompleted);

    protected override void OnDestroy() => animator.Completed.Remove(OnCompleted);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == fireClip.AnimationClip) TurnOff();
    }
}
