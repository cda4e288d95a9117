using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Drops an object from orbit.</summary>
internal sealed class TouchToOrbitalLaunch : Component
{
    public Template template = null!;

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Mouse0, "a meteorite falls there", () =>
    {
        var launcher = PoolManager.Spawn(template)!;
        launcher.Transform.SetLocalPosition2(TrialField.Pointer);
        launcher.Get<OrbitalObjectsLauncherController>()!.Init();
    });
}
