using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Sends its unit along a lane of the world.</summary>
internal sealed class ForceFollowPathScript : Component
{
    public int pathIndex, subpathIndex;

    protected override void OnStart()
    {
        var lane = UniqueGameObjects.GetWorld()!.GetPath(pathIndex)!.GetSubpath(subpathIndex);
        Get<FollowPathBehaviour>()!.SetNavigator(new SubpathNavigator(lane, pathIndex));
    }
}
