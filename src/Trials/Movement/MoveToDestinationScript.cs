using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Pulls its object toward a place, through all obstacles. It never quite arrives, but trembles around the place.</summary>
internal sealed class MoveToDestinationScript : Component
{
    public Vector3 destination;

    /// <summary>In world units a second.</summary>
    public float speed;

    /// <summary>If true, it moves every frame instead of every physics step.</summary>
    public bool logicOnUpdate;

    protected override void OnPhysicsStep()
    {
        if (!logicOnUpdate) Move();
    }

    protected override void OnFrame()
    {
        if (logicOnUpdate) Move();
        DebugLines.Ellipse(destination.ToVector2(), new Vector2(2), Color.FromHex(0xff0000));
    }

    private void Move()
    {
        var place = Transform.LocalPosition.ToVector2();
        var way = destination.ToVector2() - place;
        if (way != Vector2.Zero) Transform.SetLocalPosition2(place + Vector2.Normalize(way) * speed * Time.Delta);
    }
}
