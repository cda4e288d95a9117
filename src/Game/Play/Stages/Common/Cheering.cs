using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Makes soldiers jump for joy after a victory: a few jumps, a rest, and again, each at its own pace.</summary>
internal static class Cheering
{
    private const float Height = 18;
    private const int MostJumps = 5; // without a rest

    // Seconds.
    private const float FastestJump = 0.35f, SlowestJump = 0.5f, LongestRest = 1.4f;

    private sealed class Fan
    {
        public required TargetableBehaviour Soldier { get; init; }
        public required List<(Transform Part, float Height)> Figure { get; init; }
        public required float Jump { get; init; }
        public bool HasBegun { get; set; }
        public double Begin { get; set; }
        public int Jumps { get; set; }
    }

    /// <summary>Runs until it is canceled.</summary>
    /// <param name="sees">Soldiers only begin when this is true of their place. By default, they begin soon.</param>
    /// <param name="turnTo">They turn to this place.</param>
    /// <param name="begins">Called for each soldier before its first jump.</param>
    public static IEnumerator<Wait> Cheer(string player, Func<Vector2, bool>? sees = null, Vector2? turnTo = null,
        Action<TargetableBehaviour>? begins = null)
    {
        var chance = new Random(1); // separate from the game's random numbers, because visual effects must not influence the game
        var fans = new List<Fan>();
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(player))
        {
            if (unit.targetType != TargetType.Unit || !unit.IsAlive() || unit.Get<PowerTowerBaseScript>() != null) continue; // a dropped gun is bolted down
            var figure = new List<(Transform, float)>();
            for (var i = 0; i < unit.Transform.ChildCount; i++)
                if (unit.Transform.Child(i) is var part && part.Object.Get<Sprite>() != null) figure.Add((part, part.LocalPosition.Y));
            fans.Add(new Fan { Soldier = unit, Figure = figure, Jump = Between(FastestJump, SlowestJump) });
            if (turnTo is { } place && unit.GetInChildren<SpriteAnimator>() is { Sprite: { Exists: true } body }) body.FlipX = place.X < unit.GetPosition().X;
        }
        try
        {
            while (true)
            {
                foreach (var fan in fans)
                    if (fan.Soldier != null) Move(fan);
                yield return Wait.Frame;
            }
        }
        finally
        {
            foreach (var fan in fans)
                if (fan.Soldier != null) Lift(fan, 0);
        }

        float Between(float least, float most) => float.Lerp(least, most, chance.NextSingle());

        void Move(Fan fan)
        {
            if (fan.Jumps == 0)
            {
                if (!fan.HasBegun)
                {
                    if (sees != null && !sees(fan.Soldier.GetPosition())) return;
                    fan.HasBegun = true;
                    begins?.Invoke(fan.Soldier);
                }
                fan.Begin = Time.Now + Between(0, LongestRest);
                fan.Jumps = chance.Next(1, MostJumps + 1);
            }
            var jumps = (float)(Time.Now - fan.Begin) / fan.Jump;
            if (jumps >= fan.Jumps) fan.Jumps = 0;
            var part = jumps < 0 || fan.Jumps == 0 ? 0 : jumps % 1;
            Lift(fan, 4 * Height * part * (1 - part));
        }

        static void Lift(Fan fan, float jump)
        {
            foreach (var (part, height) in fan.Figure)
                if (part != null) part.LocalPosition = part.LocalPosition with { Y = height + jump };
        }
    }
}
