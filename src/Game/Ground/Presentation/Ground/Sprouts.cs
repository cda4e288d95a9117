using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Plants that shoot up wherever the new ground arrives.</summary>
[Requires(typeof(SpreadingGround))]
public sealed class Sprouts : Component
{
    private const float PondWidth = 105, PondHeight = 50; // world units from its middle
    private const float GrowTime = 0.45f; // seconds

    /// <summary>One grows in each square of this size, in world units.</summary>
    public float spacing = 50;

    [NameOf("sprite")] public List<string> pictures = [];

    private readonly Random chance = new(1); // separate from the game's random numbers, because visual effects must not influence the game
    private readonly List<Vector2> places = [];
    private SpreadingGround ground = null!;

    protected override void OnCreate() => ground = Get<SpreadingGround>()!;

    protected override void OnStart()
    {
        var ponds = new List<GroundMark>();
        SceneObject.FindAll(ponds);
        ponds.RemoveAll(static mark => mark.kind != "pond");
        for (var y = ground.area.Y; y < ground.area.Top; y += spacing)
            for (var x = ground.area.X; x < ground.area.Right; x += spacing)
            {
                var place = new Vector2(x + chance.NextSingle() * spacing, y + chance.NextSingle() * spacing);
                if (SceneGround.Current.Contains(place, AreaMask.Walkable) && !ponds.Exists(pond => IsIn(pond, place))) places.Add(place);
            }

        static bool IsIn(GroundMark pond, Vector2 place) =>
            ((place - pond.Transform.Position.ToVector2()) / (pond.size * new Vector2(PondWidth, PondHeight))).LengthSquared() < 1;
    }

    protected override void OnFrame()
    {
        if (!ground.IsSpreading) return;
        for (var i = places.Count - 1; i >= 0; i--)
        {
            if (!ground.Covers(places[i])) continue;
            Grow(places[i]);
            places.RemoveAt(i);
        }
    }

    private void Grow(Vector2 place)
    {
        var plant = new SceneObject("Plant", Object);
        plant.Transform.SetPosition2(place);
        plant.Add<LayerBehaviour>().SetLayer(Layer.LayerName.Entities);
        var sprite = plant.Add<Sprite>();
        sprite.SetSprite(SpriteCache.Instance.GetSprite(pictures[chance.Next(pictures.Count)]));
        sprite.FlipX = chance.Next(2) == 0;
        var size = 0.6f + 0.4f * chance.NextSingle();
        Tween.Scale(plant, new Vector3(size), GrowTime).From(new Vector3(size, 0, 1)).Ease(Easing.BackOut);
    }
}
