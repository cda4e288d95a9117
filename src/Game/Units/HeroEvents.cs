using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>Told of the coming and going of the hero whose object it is on.</summary>
public interface HeroEvents : IEngineObject
{
    void OnHeroDeploy();
    void OnHeroDeployCompleted();
    void OnHeroRecall();
}
