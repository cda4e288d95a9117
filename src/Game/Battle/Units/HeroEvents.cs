namespace Quellmarch.Units;

/// <summary>Is told when the hero on the same object arrives or leaves.</summary>
public interface HeroEvents : IEngineObject
{
    void OnHeroDeploy();
    void OnHeroDeployCompleted();
    void OnHeroRecall();
}
