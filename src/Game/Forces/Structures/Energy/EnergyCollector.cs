namespace Quellmarch.Structures;

/// <summary>Anything that produces energy for its owner.</summary>
public interface EnergyCollector : IEngineObject
{
    bool IsCollecting();
    bool IsEnabled();
}
