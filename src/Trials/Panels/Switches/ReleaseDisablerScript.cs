namespace Quellmarch.Developer;

/// <summary>
/// Objects that developers have left in a scene or template for later. They are switched off immediately, with everything below them.
/// </summary>
public sealed class ReleaseDisablerScript : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
