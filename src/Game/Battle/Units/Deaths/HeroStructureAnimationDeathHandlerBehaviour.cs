namespace Quellmarch.Units;

/// <summary>
/// The destruction of a machine that is a hero. It is shown wherever the machine is, and the machine is intact again when it returns.
/// </summary>
public class HeroStructureAnimationDeathHandlerBehaviour : StructureAnimationDeathHandlerBehaviour, HeroEvents
{
    public override bool IsVisible() => animationController == null || animationController.Object.ActiveInScene;

    /// <summary>Does nothing if the machine was destroyed on the way.</summary>
    public virtual void OnHeroDeploy()
    {
        if (!isActive) Init();
    }

    public virtual void OnHeroDeployCompleted() { }

    public virtual void OnHeroRecall() { }

    /// <summary>His object stays, so the wreck has to disappear by itself, for example after a press has crushed him.</summary>
    protected override void InternalDestroyObject()
    {
        HideWreck();
        base.InternalDestroyObject();
    }
}
