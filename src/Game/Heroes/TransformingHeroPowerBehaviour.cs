using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Changes a hero who has two looks, each on a layer of its own, and an attack for each. A clip shows it; interrupted, he has changed
/// all the same. Home or fallen, he is as he began.
/// </summary>
public abstract class TransformingHeroPowerBehaviour : HeroPowerBehaviour, HeroEvents, Poolable
{
    private Sprite2dSpriteAnimatorByLayers animator = null!; // all these from its creation on
    private TargetableBehaviour targetable = null!;
    private Clip toSecond = null!, toFirst = null!;
    private ActionsBehaviour? actions;
    private bool isTransforming;

    protected bool HasSecondLook { get; private set; }

    /// <summary>Layer 0 is what both looks share.</summary>
    protected abstract int FirstLayer { get; }
    protected abstract int SecondLayer { get; }

    private Clip Change => HasSecondLook ? toFirst : toSecond;

    public override bool CanInvoke() => targetable.IsAlive() && !isTransforming && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        return SwitchState();
    }

    /// <summary>Begins to change; false if he isn't there to do it.</summary>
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

    /// <summary>A pooled object begins as its template says, with both of his attacks.</summary>
    public void OnSpawned() => SetLook(second: false);

    public void OnPooled() { }

    protected void SetLook(bool second)
    {
        (HasSecondLook, isTransforming) = (second, false);
        animator.SetLayerActive(FirstLayer, !second);
        animator.SetLayerActive(SecondLayer, second);
        ChooseAttack();
        if (actions != null) actions.ReloadActions(); // it leaves out who is disabled
        OnChanged();
    }

    /// <summary>Enables the attack of his present look, and only that.</summary>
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
        // Only a clip makes the layers.
        animator.PlayFromFrame(toSecond, 0);
        animator.Stop();
        SetLook(HasSecondLook);
    }

    protected override void OnPhysicsStep()
    {
        if (isTransforming && !animator.IsPlaying(Change)) SetLook(!HasSecondLook);
        base.OnPhysicsStep();
    }

    /// <summary>Who is beamed in is shown with all his layers.</summary>
    protected override void OnLateFrame()
    {
        var other = HasSecondLook ? FirstLayer : SecondLayer;
        if (animator.IsLayerActive(other)) animator.SetLayerActive(other, false);
    }
}
