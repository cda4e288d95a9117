namespace Quellmarch.Battlefield;

/// <summary>Is told when the targetable on the same object or above gets a new owner.</summary>
public interface PlayerChangedObserver : IEngineObject
{
    void OnPlayerChanged(string player);
}
