using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A small thing that turns in the air on its way from one place to another.</summary>
internal sealed record Tossed(string Picture, Vector2 From, Vector2 To, float Seconds)
{
    // Above the ground, where it begins and ends.
    public float Start { get; init; }
    public float End { get; init; }

    /// <summary>In the middle of the way, above both ends.</summary>
    public float Arc { get; init; }

    /// <summary>In degrees.</summary>
    public float Turn { get; init; }

    public float Delay { get; init; }
    public bool StaysThere { get; init; }

    public void Fly()
    {
        var ground = new SceneObject(Picture); // moves on the ground, so that the picture is drawn in front of those behind it
        ground.Transform.SetPosition2(From);
        ground.Add<LayerBehaviour>().SetLayer(Layer.LayerName.Entities);
        var thing = new SceneObject("Picture", ground);
        var sprite = thing.Add<Sprite>();
        sprite.SetSprite(SpriteCache.Instance.GetSprite(Picture));
        sprite.Visible = false;
        Tween.Value(ground, 0, 1, Seconds, part =>
        {
            sprite.Visible = true;
            ground.Transform.SetPosition2(Vector2.Lerp(From, To, part));
            thing.Transform.LocalPosition = new Vector3(0, float.Lerp(Start, End, part) + 4 * Arc * part * (1 - part), 0);
            thing.Transform.LocalAngle = Turn * part;
        }).Delay(Delay).OnComplete(() =>
        {
            if (!StaysThere) ground.Destroy();
        });
    }
}
