using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>What developers left in a scene or template for later: it is off as soon as it is there, with all below it.</summary>
public sealed class ReleaseDisablerScript : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
