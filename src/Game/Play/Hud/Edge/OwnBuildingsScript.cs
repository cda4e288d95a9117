using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// Knows where on the screen the player's own buildings are, so that the signs at its edge leave them free for clicks. It only tells while the
/// view is at rest: otherwise, the signs would dodge every building that passes.
/// </summary>
[Order(-1)] // before the signs
public sealed class OwnBuildingsScript : Component
{
    private const float Rest = 0.3f, LookAgain = 0.5f; // seconds
    private const float Coverable = 16; // points at their edge, where the picture is mostly empty

    private readonly List<Rect> areas = [];
    private Camera? camera;
    private World? world;
    private Rect view;
    private float rested = Rest, looked = LookAgain;

    public bool IsViewMoving => rested < Rest;

    /// <summary>Appends their areas in screen points.</summary>
    public void CollectAreas(List<Rect> into)
    {
        if (IsViewMoving || world == null) return;
        if (looked >= LookAgain)
        {
            looked = 0;
            areas.Clear();
            StructuresUnderPointer.CollectAreas(world, Players.PLAYER0, areas);
            for (var i = 0; i < areas.Count; i++)
                areas[i] = camera!.WorldToScreen(areas[i]).Grown(-Coverable);
        }
        into.AddRange(areas);
    }

    protected override void OnStart() => (camera, world) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetWorld());

    protected override void OnLateFrame()
    {
        if (camera == null) return;
        (rested, looked) = (rested + Time.UnscaledDelta, looked + Time.UnscaledDelta);
        if (view == camera.View) return;
        if (view != default) rested = 0;
        (view, looked) = (camera.View, LookAgain);
    }
}
