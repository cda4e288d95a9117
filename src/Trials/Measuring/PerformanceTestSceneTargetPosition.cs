using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Shows a place above the ground: one object lies below it, the other one is where it seems to be.</summary>
internal sealed class PerformanceTestSceneTargetPosition : Component
{
    public SceneObject ground = null!, target = null!;

    protected override void OnFrame()
    {
        var place = Transform.Position;
        ground.Transform.Position = place with { Z = 0 };
        target.Transform.Position = place with { Y = place.Y + place.Z, Z = 0 };
    }
}
