namespace Quellmarch.Developer;

/// <summary>Keeps its object, with everything below it, when the scene changes.</summary>
public sealed class DontDestroyOnLoadScript : Component
{
    protected override void OnStart() => Object.KeepAcrossScenes();
}
