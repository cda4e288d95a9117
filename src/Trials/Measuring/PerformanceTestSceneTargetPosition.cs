namespace Quellmarch.Developer;

/// <summary>Shows a position above the ground. One object is on the ground below it, and the other where it appears on the screen.</summary>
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
