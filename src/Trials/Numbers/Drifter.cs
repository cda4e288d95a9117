using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>One of many insects that wander around. The swarm searches for them.</summary>
internal sealed class Drifter
{
    private const float Scale = 0.6f;
    private const float SlowestPace = 18, FastestPace = 42, MostTurn = 90; // units and degrees a second

    private static readonly Vector3 boxSize = new(18, 12, 0);
    private static readonly Color dim = new(0.62f, 0.58f, 0.66f, 1);

    private readonly Sprite body, ring;
    private float angle = Rng.Range(0f, 360f);
    private readonly float pace = Rng.Range(SlowestPace, FastestPace);

    public Drifter(SceneObject swarm, Clip clip, SpriteHandle mark, Vector2 place)
    {
        var o = new SceneObject("Drifter", swarm);
        o.Transform.Place(new Vector3(place, place.Y));
        body = o.Add<Sprite>();
        body.SetScale(Scale);
        o.Add<SpriteAnimator>().Play(clip, Rng.Range(0f, 1f), 0);
        ring = new SceneObject("Ring", o).Add<Sprite>();
        ring.Transform.LocalPosition = new Vector3(0, 0, 1);
        ring.Handle = mark;
        ring.SetScale(Scale);
        IsLit = false;
    }

    public Vector2 Place => new(body.Transform.Position.X, body.Transform.Position.Y);

    public Bounds Box => new(new Vector3(Place, 0), boxSize);

    public bool IsLit
    {
        set
        {
            ring.Visible = value;
            body.Color = value ? Color.White : dim;
        }
    }

    public void Step(Rect area)
    {
        var way = Vector2.UnitX.Rotate(angle * MathF.PI / 180);
        var next = Place + way.ApplyGamePerspective() * (pace * Time.Delta);
        if (area.Contains(next)) angle += Rng.Range(-MostTurn, MostTurn) * Time.Delta;
        else angle = (area.Center - Place).Angle();
        body.Transform.Position = new Vector3(next, next.Y);
        body.FlipX = way.X < 0;
    }
}
