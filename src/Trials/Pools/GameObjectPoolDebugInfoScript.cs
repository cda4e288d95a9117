using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Counts the objects below its own, for whoever gathers idle copies there.</summary>
public class GameObjectPoolDebugInfoScript : Component
{
    public int objectsCount;

    protected override void OnLateFrame() => objectsCount = Transform.ChildCount;
}
