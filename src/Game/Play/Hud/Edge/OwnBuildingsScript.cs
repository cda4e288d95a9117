using Quellmarch.Battlefield;
using Quellmarch.Command;

namespace Quellmarch.Hud;

/// <summary>Knows where the player's own buildings are, so that the signs at the edge of the screen leave them free for clicks.</summary>
public sealed class OwnBuildingsScript : Component
{
    private const float LookAgain = 0.5f; // seconds
    private const float Coverable = 16; // screen points at their edge, where the picture is mostly empty

    private readonly List<Rect> areas = []; // in the world
    private double nextLook;

    /// <summary>Appends their areas in screen points.</summary>
    public void CollectAreas(List<Rect> into)
    {
        if (UniqueGameObjects.GetWorld() is not { } world || UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        if (Time.RealTime >= nextLook)
        {
            nextLook = Time.RealTime + LookAgain;
            areas.Clear();
            StructuresUnderPointer.CollectAreas(world, Players.PLAYER0, areas);
        }
        foreach (var area in areas) into.Add(camera.WorldToScreen(area).Grown(-Coverable));
    }
}
