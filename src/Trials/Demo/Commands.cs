using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Decides what a click does: a figure bursts, and a click on the ground calls everyone.</summary>
internal sealed class Commands : Component
{
    public Crowd crowd = null!;
    public Camera camera = null!;

    private readonly List<Collider> hits = [];

    protected override void OnFrame()
    {
        if (!Input.Pressed(Key.Mouse0) || Pointers.IsOverInterface()) return;
        var place = camera.ScreenToWorld(Input.Pointer);
        var figure = FigureAt(place);
        if (figure != null) figure.Burst();
        else crowd.Gather(place);
    }

    /// <summary>Finds the figure in front, which is the lowest on the screen.</summary>
    private Bursting? FigureAt(Vector2 place)
    {
        hits.Clear();
        Colliders.OverlapPoint(place, hits);
        var nearest = hits.MinBy(hit => hit.Transform.Position.Y);
        return nearest == null ? null : nearest.Get<Bursting>();
    }
}
