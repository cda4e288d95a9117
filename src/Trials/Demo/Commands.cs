using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>What a click means: a figure bursts, the ground calls everybody.</summary>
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

    /// <summary>The one in front, which is the lowest on the screen.</summary>
    private Bursting? FigureAt(Vector2 place)
    {
        hits.Clear();
        Colliders.OverlapPoint(place, hits);
        var nearest = hits.MinBy(hit => hit.Transform.Position.Y);
        return nearest == null ? null : nearest.Get<Bursting>();
    }
}
