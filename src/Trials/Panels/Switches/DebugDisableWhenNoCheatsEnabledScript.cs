namespace Quellmarch.Developer;

/// <summary>Switches itself off immediately, with everything below it, because the game has no cheats.</summary>
public sealed class DebugDisableWhenNoCheatsEnabledScript : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
