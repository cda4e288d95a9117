using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>His outburst begins when the sphere appears in his death animation.</summary>
public sealed class EnemyRaadGeonEnforcerDeathHandlerBehaviour : SimpleAnimationDeathHandlerBehaviour
{
    public const string SphereEvent = "spawn_sphere";

    private EnemyRaadEnergyOutburst? energyOutburst;
    private bool doEnergyOutburst = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        energyOutburst = Get<EnemyRaadEnergyOutburst>();
        if (energyOutburst != null) energyOutburst.doEffectOnDeathEvent = false;
        if (animationController != null) animationController.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (animationController != null) animationController.FrameEvent.Remove(OnFrameEvent);
    }

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        doEnergyOutburst = !dead.IsForcedKill && !dead.IsDeathAnimationDisabled; // set first, because the clip can begin with the sphere
        base.HandleDeathEvent(dead);
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (!isActive || !doEnergyOutburst || clip != deathClip || clip.Frames[frame].EventInfo != SphereEvent) return;
        if (energyOutburst != null) energyOutburst.DoEffect();
    }
}
