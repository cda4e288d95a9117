using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Sends its agent to where the ground is touched.</summary>
internal sealed class NavigationMesh2dTouchTestScript : Component
{
    protected override void OnFrame()
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began)
                Get<NavMeshAgent2d>()!.SetDestination(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(touch.Position));
    }
}
