namespace Quellmarch.Battlefield;

/// <summary>A unit so large that its parts are hit separately. Marking one part marks all of them.</summary>
public interface MultipleTargetsProvider : IEngineObject
{
    List<TargetableBehaviour> GetMultipleTargets();
}
