using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Shows how a minion of the Peripherals' boss hovers, and how it winds up for its last dive.</summary>
public sealed class EnemyPeripheralBossMinionModel : Component
{
    private const string IdleAnimation = "Idle";

    [Plays(IdleAnimation)] public StateAnimator animator = null!;
    public SpriteAnimator spriteAnimator = null!;
    public Sprite2dCachedAnimationClip sacrificeAnimationClip = null!;

    public void Idle()
    {
        animator.Enabled = true;
        animator.Play(IdleAnimation);
    }

    public void PreSacrifice()
    {
        animator.Enabled = false;
        spriteAnimator.Play(sacrificeAnimationClip.AnimationClip);
    }

    protected override void OnCreate() => sacrificeAnimationClip.Init();
}
