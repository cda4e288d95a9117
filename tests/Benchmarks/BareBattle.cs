using System.Numerics;

namespace Quellmarch.Benchmarks;

/// <summary>
/// The limits for a physics step, as a multiple of a bare loop in which as many objects as a large battle has fighters move and
/// look for their nearest enemy. If they were compared with another battle instead, a game that became slower everywhere would
/// stay within all limits.
/// </summary>
internal static class BareBattle
{
    private const int Fighters = 400, Steps = 101;

    /// <summary>A battle of this size took 0.6 of it when this was written.</summary>
    private const double Budget = 4;

    private static double lowest = double.MaxValue;

    private static readonly Fighter[] fighters = [.. Enumerable.Range(0, Fighters).Select(static i => new Fighter(i))];

    /// <summary>Says how much of the budget something costs, and judges it.</summary>
    public static string Judge(string what, double milliseconds, double most, string ofWhat = "a step's")
    {
        Run();
        var share = milliseconds / (Budget * lowest);
        return FormattableString.Invariant($"{share:0.00} of {ofWhat} budget, {Figures.Judge(what, share, most)}");
    }

    /// <summary>The same for a single fighter.</summary>
    public static string JudgeOne(string what, double milliseconds, double most) => Judge(what, milliseconds * Fighters, most, "a fighter's");

    /// <summary>Runs between the other measurements too, because its lowest time counts, like theirs.</summary>
    public static void Run()
    {
        for (var i = 0; i < Steps; i++)
        {
            var start = ThreadClock.Milliseconds;
            foreach (var fighter in fighters) fighter.Step(fighters);
            lowest = Math.Min(lowest, ThreadClock.Milliseconds - start);
        }
    }

    private sealed class Fighter(int number)
    {
        private Vector2 place = new(number * 7919 % 1200, number * 104729 % 800);
        private Fighter? enemy;

        public void Step(Fighter[] all)
        {
            if (enemy != null) place += Vector2.Normalize(enemy.place - place + Vector2.One) * 0.01f;
            var nearest = float.MaxValue;
            for (var i = number % 2 ^ 1; i < all.Length; i += 2)
                if (Vector2.DistanceSquared(all[i].place, place) is var distance && distance < nearest) (nearest, enemy) = (distance, all[i]);
        }
    }
}
