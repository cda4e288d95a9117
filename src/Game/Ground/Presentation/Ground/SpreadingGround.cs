using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>
/// The same ground in another season: a part of the scene's <see cref="GroundPicture"/>, painted in a different look. It is invisible until it
/// spreads from this object's position, behind a front of light.
/// </summary>
public sealed class SpreadingGround : Component
{
    private const float Depth = 4995; // just above the ground picture
    private const float Flat = 0.7f; // a circle on the ground is seen from the side

    // World units.
    private const float Cell = 16;
    private const float Soft = 40; // until a place has changed completely
    private const float Ragged = 38; // how far the front runs ahead or stays behind
    private const float Shine = 60; // how far its light reaches to each side

    private static readonly Color light = Color.FromHex(0xffcc59);

    /// <summary>Has to be unique among all ground pictures.</summary>
    public string picture = "";

    /// <summary>One of the planet's looks.</summary>
    public string look = "";

    /// <summary>In scene coordinates.</summary>
    public Rect area;

    /// <summary>Until it has reached the farthest corner.</summary>
    public float seconds = 5;

    private readonly List<MeshRenderer> tiles = [];
    private readonly Dictionary<MeshRenderer, float[]> distances = []; // of all corners, as the front runs
    private MeshRenderer front = null!;
    private float reach = float.NegativeInfinity;

    public bool IsSpreading => front.Visible;

    public void Spread()
    {
        front.Visible = true;
        foreach (var tile in tiles) tile.Visible = true;
        var farthest = distances[front].Max() + Soft + Shine;
        Tween.Value(Object, -Ragged, farthest, seconds, ShowUntil).Ease(Easing.QuadIn).OnComplete(() => front.Visible = false);
    }

    /// <summary>Shows all of it immediately.</summary>
    public void Cover()
    {
        foreach (var tile in tiles) tile.Visible = true;
        ShowUntil(float.MaxValue);
    }

    /// <summary>Whether it has spread as far as this place.</summary>
    public bool Covers(Vector2 place) => DistanceTo(place) < reach;

    protected override void OnCreate()
    {
        foreach (var (name, place) in GroundTiles.Of(picture, area))
        {
            var tile = Add(name, place, Depth);
            tile.Texture = GroundPicture.Read(name);
            if (tile.Texture == null) Log.Error($"The ground picture {name} is missing.", this);
            else tile.Texture.Preload();
            tiles.Add(tile);
        }
        front = Add("Front", area, Depth - 1);
    }

    protected override void OnDestroy() => tiles.ForEach(static tile => tile.Texture?.Unload());

    private MeshRenderer Add(string name, Rect place, float depth)
    {
        var tile = new SceneObject(name, Object).Add<MeshRenderer>();
        tile.Visible = false;
        tile.Transform.Place(new Vector3(place.X, place.Y, depth));
        GroundGrid.Fill(tile.Mesh, new Rect(0, 0, place.Width, place.Height), Cell);
        var corner = new Vector2(place.X, place.Y);
        distances[tile] = [.. tile.Mesh.Vertices.ToArray().Select(vertex => DistanceTo(corner + vertex.Place))];
        return tile;
    }

    private void ShowUntil(float distance)
    {
        reach = distance;
        foreach (var (tile, far) in distances)
        {
            var corners = tile.Mesh.Vertices;
            for (var i = 0; i < corners.Length; i++) corners[i].Color = tile == front ? GetLight(distance - far[i]) : GetShade(distance - far[i]);
        }
    }

    private static Color32 GetShade(float behindFront) => (Color.White with { A = Math.Clamp(behindFront / Soft, 0, 1) }).Premultiplied();

    /// <summary>It is added to whatever is below.</summary>
    private static Color32 GetLight(float behindFront)
    {
        var power = Math.Max(1 - MathF.Abs(behindFront - Soft / 2) / Shine, 0);
        return (light with { A = power * power }).Premultiplied() with { A = 0 };
    }

    private float DistanceTo(Vector2 place)
    {
        var way = place - Transform.Position.ToVector2();
        var wave = MathF.Sin(place.X * 0.031f + 2 * MathF.Sin(place.Y * 0.023f)) * MathF.Sin(place.Y * 0.041f + place.X * 0.017f);
        return new Vector2(way.X, way.Y / Flat).Length() + Ragged * wave;
    }
}
