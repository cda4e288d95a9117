using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Keeps a drone from doing anything else until it has unfolded.</summary>
public sealed class HeroDrDiradDroneSpawnBehaviour : ActionBehaviour, Poolable
{
    [NameOf("clip")] public string greenAnimationName = "hero_drdirad_drones_deploy_green";
    [NameOf("clip")] public string redAnimationName = "hero_drdirad_drones_deploy_red";
    public SpriteAnimator animator = null!;

    private Clip greenAnimationClip = null!, redAnimationClip = null!;
    private Clip? deploying;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public void Deploy(bool isHappy)
    {
        deploying = isHappy ? greenAnimationClip : redAnimationClip;
        animator.PlayFromFrame(deploying, 0);
    }

    public override void RunPassive()
    {
        if (deploying != null && !isActive && Exists(actions) && actions.StopRunningAction(this)) isActive = true;
    }

    public override bool Run()
    {
        if (!isActive) return false;
        if (deploying != null && animator.IsPlaying(deploying)) return true;
        deploying = null;
        StopRunning();
        return false;
    }

    public void OnPooled() => deploying = null;

    protected override void OnCreate()
    {
        greenAnimationClip = SpriteCache.Instance.GetAnimation(greenAnimationName);
        redAnimationClip = SpriteCache.Instance.GetAnimation(redAnimationName);
    }
}
