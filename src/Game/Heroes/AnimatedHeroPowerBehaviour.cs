using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A power that comes with an animation of the hero. If he can't act when it is used, it is used up without an effect.</summary>
public abstract class AnimatedHeroPowerBehaviour : HeroPowerBehaviour
{
    /// <summary>Empty for a power that doesn't interrupt him.</summary>
    [NameOf("clip")] public string specialClipName = "";

    protected TargetableBehaviour? targetable;
    protected HealthBehaviour? health;
    protected ModifiersBehaviour? modifiers;
    protected SpriteAnimator? animator;
    protected Clip? specialClip;

    /// <summary>True if he is on the field and alive.</summary>
    protected bool CanAct => targetable != null && targetable.IsActiveAndEnabled && (health == null || health.IsAlive());

    public override bool CanInvoke() => (health == null || health.IsAlive()) && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        if (CanAct) StartPower();
        Perform(animator!, CanAct ? specialClip : null);
        return true;
    }

    protected abstract void StartPower();

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        health = Get<HealthBehaviour>();
        modifiers = Get<ModifiersBehaviour>();
        animator = GetInChildren<SpriteAnimator>();
        if (specialClipName.Length > 0) specialClip = SpriteCache.Instance.GetAnimation(specialClipName);
    }
}
