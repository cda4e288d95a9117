namespace Quellmarch.Developer;

/// <summary>Counts the objects below its own, where idle copies are collected.</summary>
public sealed class GameObjectPoolDebugInfoScript : Component
{
    public int objectsCount;

    protected override void OnLateFrame() => objectsCount = Transform.ChildCount;
}
