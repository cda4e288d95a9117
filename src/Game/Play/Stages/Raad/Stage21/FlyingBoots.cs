using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>"Boots off, everybody": they fly high, and stay where they land.</summary>
internal sealed class FlyingBoots
{
    [NameOf("sprite")] private const string Boot = "karst_boot", GreatBoot = "karst_great_boot";

    // World units and seconds.
    private const float Lowest = 70, Highest = 150, Nearest = 35, Farthest = 110, LongestDelay = 0.8f, TimeInAir = 1.1f;

    private readonly Random chance = new(1); // separate from the game's random numbers, because visual effects must not influence the game

    public void Throw(Vector2 from) => Throw(Boot, from);

    /// <summary>Hers are the largest, and nobody has ever seen what is in them.</summary>
    public void ThrowHers(TargetableBehaviour rarozira)
    {
        Throw(GreatBoot, rarozira.GetPosition());
        rarozira.Get<RaadBossRaroziraScript>()!.TakeBootsOff();
    }

    private void Throw(string boot, Vector2 from)
    {
        for (var foot = 0; foot < 2; foot++)
        {
            var way = new Vector2(Between(Nearest, Farthest) * (foot == 0 ? -1 : 1), Between(-Nearest, Nearest)); // one to each side
            new Tossed(boot, from, from + way, TimeInAir)
            {
                Arc = Between(Lowest, Highest),
                Turn = 360 * chance.Next(-2, 3) + 80 * chance.Next(-1, 2),
                Delay = Between(0, LongestDelay),
                StaysThere = true
            }.Fly();
        }
    }

    private float Between(float least, float most) => float.Lerp(least, most, chance.NextSingle());
}
