using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>Whatever brings its owner energy.</summary>
public interface EnergyCollector : IEngineObject
{
    bool IsCollecting();
    bool IsEnabled();
}
