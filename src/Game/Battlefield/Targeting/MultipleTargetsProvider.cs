using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Somebody so large that his parts are hit one by one. Who marks one of them means them all.</summary>
public interface MultipleTargetsProvider : IEngineObject
{
    List<TargetableBehaviour> GetMultipleTargets();
}
