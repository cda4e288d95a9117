using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Slow reflections on the water in a chasm: they appear, drift a little and fade.</summary>
[Requires(typeof(GroundChasm))]
public sealed class WaterLight : Component
{
    private const float Depth = 4990; // on the painted ground, below everything else
    private const float Reach = 46;   // of a reflection, to each side
    private const float Bank = 80;    // the height of the visible wall below the edge of the ground
    private const float Flat = 0.6f;  // rows are closer together than columns
    private const float Drift = 14;

    /// <summary>The distance between reflections.</summary>
    public float spacing = 170;

    /// <summary>The duration of one reflection.</summary>
    public float seconds = 8;

    /// <summary>The areas of objects in the water, in scene coordinates, such as a landmark of the ground.</summary>
    public List<Rect> islands = [];

    [NameOf("sprite")] public string picture = "water_light";

    private readonly List<(Sprite Sprite, Vector3 Place, float Phase)> gleams = [];
    private float time;

    protected override void OnStart()
    {
        var chance = new Random(1); // separate from the game's random numbers, because visual effects must not influence the game
        var corners = Get<GroundChasm>()!.points.ConvertAll(point => point + Transform.Position.ToVector2());
        var (low, high) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        for (var y = low.Y; y < high.Y; y += spacing * Flat)
            for (var x = low.X; x < high.X; x += spacing)
            {
                var place = new Vector2(x + chance.NextSingle() * spacing, y + chance.NextSingle() * spacing * Flat);
                if (IsInside(corners, place) && IsWater(place) && !islands.Exists(island => island.Contains(place))) Add(place, chance.NextSingle());
            }
    }

    protected override void OnFrame()
    {
        time += Time.Delta / seconds;
        foreach (var (sprite, place, phase) in gleams)
        {
            var power = MathF.Sin((time + phase) * MathF.Tau);
            sprite.Visible = power > 0;
            if (power <= 0) continue;
            sprite.Alpha = power * power;
            sprite.Transform.Place(place with { X = place.X + Drift * MathF.Cos((time + phase) * MathF.Tau) });
        }
    }

    private static bool IsWater(Vector2 place)
    {
        var ground = SceneGround.Current;
        foreach (var offset in (ReadOnlySpan<Vector2>)[Vector2.Zero, new(-Reach, 0), new(Reach, 0), new(0, -Reach / 2), new(-Reach, Bank),
            new(0, Bank), new(Reach, Bank)])
            if (ground.Contains(place + offset, AreaMask.Walkable)) return false;
        return true;
    }

    private static bool IsInside(List<Vector2> corners, Vector2 place)
    {
        var inside = false;
        for (var i = 0; i < corners.Count; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Count]);
            if (a.Y > place.Y != b.Y > place.Y && place.X < a.X + (place.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) inside = !inside;
        }
        return inside;
    }

    private void Add(Vector2 place, float phase)
    {
        var sprite = new SceneObject("Gleam", Object).Add<Sprite>();
        sprite.SetSprite(SpriteCache.Instance.GetSprite(picture));
        sprite.FlipX = gleams.Count % 2 == 0;
        sprite.Visible = false;
        gleams.Add((sprite, new Vector3(place, Depth), phase));
    }
}
