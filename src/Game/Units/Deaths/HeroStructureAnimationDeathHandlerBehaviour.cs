namespace Quellmarch.Units;

/// <summary>The end of a structure that a hero brings along: always seen, and whole again when he comes back.</summary>
public class HeroStructureAnimationDeathHandlerBehaviour : StructureAnimationDeathHandlerBehaviour, HeroEvents
{
    public override bool IsVisible() => true;

    public virtual void OnHeroDeploy() => Init();

    public virtual void OnHeroDeployCompleted() { }

    public virtual void OnHeroRecall() { }
}
