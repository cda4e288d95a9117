/*
 * Ends the arrival when the unfolding clip completes. Spawn starts the clip, Run brings it back if
 * another clip has replaced it, and OnClipCompleted stops the action.
 */
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>Keeps a unit of the Peripherals' boss inactive until it has unfolded.</summary>
public sealed class EnemyPeripheralCrawlerSpawn : UnitSpawnBaseScript
{
    public UnitModelSprite2dAnimator model = null!;
    public int animationId = EnemyPeripheralBossCrawlerController.AnimationSpawn;

    public override void Spawn()
    {
        base.Spawn();
        Play();
    }

    public override bool Run()
    {
        if (isActive) Play();
        return isActive;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        model.Get<SpriteAnimator>()!.Completed.Add(OnClipCompleted);
    }

    private void Play()
    {
        // Run comes here repeatedly, and without this check it could keep restarting the clip.
        if (!model.IsPlaying(animationId)) model.Play(animationId);
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        // Other clips of the same animator complete too, and they mustn't end the arrival.
        if (isActive && ReferenceEquals(clip, model.GetAnimation(animationId))) StopRunning();
    }
}
