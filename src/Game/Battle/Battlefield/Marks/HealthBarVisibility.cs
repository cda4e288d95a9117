namespace Quellmarch.Battlefield;

/// <summary>On a bar that is sometimes hidden. Its owner doesn't have to move it then.</summary>
public interface HealthBarVisibility : IEngineObject
{
    bool IsVisible { get; }
}
