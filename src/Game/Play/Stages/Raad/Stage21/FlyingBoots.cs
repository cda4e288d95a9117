using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>"Boots off, everybody": they fly high, and stay where they land.</summary>
internal sealed class FlyingBoots
{
    [NameOf("sprite")] private const string Picture = "karst_boot";

    // World units and seconds.
    private const float Lowest = 70, Highest = 150, Nearest = 35, Farthest = 110, LongestDelay = 0.8f, TimeInAir = 1.1f;

    private readonly Random chance = new(1); // separate from the game's random numbers, because visual effects must not influence the game

    public void Throw(Vector2 from)
    {
        for (var foot = 0; foot < 2; foot++)
        {
            var way = new Vector2(Between(Nearest, Farthest) * (foot == 0 ? -1 : 1), Between(-Nearest, Nearest)); // one to each side
            var (height, turn, delay) = (Between(Lowest, Highest), 360 * chance.Next(-2, 3) + 80 * chance.Next(-1, 2), Between(0, LongestDelay));
            var ground = new SceneObject("Boot"); // moves on the ground, so that the boot is drawn in front of those behind it
            ground.Transform.SetPosition2(from);
            ground.Add<LayerBehaviour>().SetLayer(Layer.LayerName.Entities);
            var boot = new SceneObject("Picture", ground);
            var sprite = boot.Add<Sprite>();
            sprite.SetSprite(SpriteCache.Instance.GetSprite(Picture));
            sprite.Visible = false;
            Tween.Value(ground, 0, 1, TimeInAir, part =>
            {
                sprite.Visible = true;
                ground.Transform.SetPosition2(from + way * part);
                boot.Transform.LocalPosition = new Vector3(0, 4 * height * part * (1 - part), 0);
                boot.Transform.LocalAngle = turn * part;
            }).Delay(delay);
        }
    }

    private float Between(float least, float most) => float.Lerp(least, most, chance.NextSingle());
}
