using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Lays a ray between two objects of the scene.</summary>
public sealed class RayTrackerConfiguratorTool : Component
{
    [Authored] private RayTrackerBehaviour _rayTracker = null!;
    [Authored] private SceneObject _origin = null!;
    [Authored] private float _originHeight;
    [Authored] private SceneObject _destination = null!;
    [Authored] private float _destinationHeight;

    protected override void OnFrame()
    {
        var start = _origin.Transform.Shown;
        _rayTracker.Transform.SetPosition2(new Vector2(start.X, start.Y + _originHeight));
        _rayTracker.target = _destination.Transform.Shown with { Z = _destinationHeight };
    }
}
