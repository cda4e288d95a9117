using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Its object outlives scene changes, with all below it.</summary>
public sealed class DontDestroyOnLoadScript : Component
{
    protected override void OnStart() => Object.KeepAcrossScenes();
}
