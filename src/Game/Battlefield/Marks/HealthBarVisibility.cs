using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>On a bar that hides at times: its owner then needn't carry it along.</summary>
public interface HealthBarVisibility : IEngineObject
{
    bool IsVisible { get; }
}
