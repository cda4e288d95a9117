using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Off as soon as it is there, with all below it: no game has cheats.</summary>
public sealed class DebugDisableWhenNoCheatsEnabledScript : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
