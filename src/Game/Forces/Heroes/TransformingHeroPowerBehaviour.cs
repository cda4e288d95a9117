using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Transforms a hero with two looks. Each has its own layer and its own attack. A clip shows the change, which also takes effect if the
/// clip is interrupted. When he dies or goes home, he returns to his first look.
/// </summary>
public abstract class TransformingHeroPowerBehaviour : HeroPowerBehaviour, HeroEvents, Poolable
{
    private Sprite2dSpriteAnimatorByLayers animator = null!;
    private TargetableBehaviour targetable = null!;
    private Clip toSecond = null!, toFirst = null!;
    private ActionsBehaviour? actions;
    private bool isTransforming;

    protected bool HasSecondLook { get; private set; }

    /// <summary>Layer 0 is part of both looks.</summary>
    protected abstract int FirstLayer { get; }
    protected abstract int SecondLayer { get; }

    private Clip Change => HasSecondLook ? toFirst : toSecond;

    public override bool CanInvoke() => targetable.IsAlive() && !isTransforming && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        return SwitchState();
    }

    /// <summary>Starts the change. False if he isn't able to.</summary>
    public bool SwitchState()
    {
        isTransforming = targetable.IsActiveAndEnabled && targetable.IsAlive();
        Perform(animator, isTransforming ? Change : null);
        return isTransforming;
    }

    public override void EndPower()
    {
        base.EndPower();
        SetLook(second: false);
    }

    public void OnHeroDeploy()
    {
        animator.GetLayerSprite(FirstLayer).Object.SetActive(true);
        animator.GetLayerSprite(SecondLayer).Object.SetActive(true);
    }

    public virtual void OnHeroDeployCompleted() { }

    public void OnHeroRecall() { }

    /// <summary>An object from the pool begins as defined in its template, with both attacks enabled.</summary>
    public void OnSpawned() => SetLook(second: false);

    protected void SetLook(bool second)
    {
        (HasSecondLook, isTransforming) = (second, false);
        animator.SetLayerActive(FirstLayer, !second);
        animator.SetLayerActive(SecondLayer, second);
        ChooseAttack();
        if (actions != null) actions.ReloadActions(); // it ignores disabled actions
        OnChanged();
    }

    /// <summary>Enables the attack of his current look, and disables the other.</summary>
    protected abstract void ChooseAttack();

    protected abstract void OnChanged();

    protected abstract (string ToSecond, string ToFirst) GetClipNames();

    protected override void OnCreate()
    {
        animator = GetInChildren<Sprite2dSpriteAnimatorByLayers>()!;
        targetable = Get<TargetableBehaviour>()!;
        actions = Get<ActionsBehaviour>();
        var names = GetClipNames();
        (toSecond, toFirst) = (SpriteCache.Instance.GetAnimation(names.ToSecond), SpriteCache.Instance.GetAnimation(names.ToFirst));
    }

    protected override void OnAssembled()
    {
        // The layers only exist once a clip has been played.
        animator.PlayFromFrame(toSecond, 0);
        animator.Stop();
        SetLook(HasSecondLook);
    }

    protected override void OnPhysicsStep()
    {
        if (isTransforming && !animator.IsPlaying(Change)) SetLook(!HasSecondLook);
        base.OnPhysicsStep();
    }

    /// <summary>Being beamed in switches all of his layers on, so the other look is switched off again.</summary>
    protected override void OnLateFrame()
    {
        var other = HasSecondLook ? FirstLayer : SecondLayer;
        if (animator.IsLayerActive(other)) animator.SetLayerActive(other, false);
    }
}
