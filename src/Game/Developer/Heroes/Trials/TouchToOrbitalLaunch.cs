using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>The left button drops something from orbit.</summary>
internal sealed class TouchToOrbitalLaunch : Component
{
    public Template template = null!;

    protected override void OnFrame()
    {
        if (!Input.Released(Key.Mouse0)) return;
        var launcher = PoolManager.Spawn(template)!;
        launcher.Transform.SetLocalPosition2(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(Input.Pointer));
        launcher.Get<OrbitalObjectsLauncherController>()!.Init();
    }
}
