namespace Quellmarch.Units;

/// <summary>The end of a machine that is a hero: seen wherever it is, if it is there, and whole again when it comes back.</summary>
public class HeroStructureAnimationDeathHandlerBehaviour : StructureAnimationDeathHandlerBehaviour, HeroEvents
{
    public override bool IsVisible() => animationController == null || animationController.Object.ActiveInScene;

    /// <summary>Unless it fell on its way.</summary>
    public virtual void OnHeroDeploy()
    {
        if (!isActive) Init();
    }

    public virtual void OnHeroDeployCompleted() { }

    public virtual void OnHeroRecall() { }
}
