using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quellmarch.Benchmarks;

/// <summary>
/// A bare loop in which as many objects as a large battle has fighters move and look for their nearest enemy. Times are multiples of
/// its steps, because a slower or busier machine slows both down. If battles were only compared with each other instead, a game that
/// became slower everywhere would stay within all limits.
/// </summary>
internal static class BareBattle
{
    public const int Fighters = 400;

    /// <summary>As many steps may pass during a physics step of the game.</summary>
    public const double Budget = 3.5;

    private const int Steps = 101;

    /// <summary>In milliseconds, where the limits for times were set.</summary>
    private const double UsualStep = 0.135;

    private static readonly Fighter[] fighters = [.. Enumerable.Range(0, Fighters).Select(static i => new Fighter(i))];

    /// <summary>How many times slower the machine is at the moment than the one where the limits were set.</summary>
    public static double Slowness => GetSlowness(Enumerable.Range(0, Steps).Select(static _ => Step()));

    /// <summary>The same for a while in which these steps were taken.</summary>
    public static double GetSlowness(IEnumerable<double> steps) => Figures.Median(steps) / UsualStep;

    /// <summary>The share of a physics step's budget that something short takes. Both take turns, and most of them decide.</summary>
    public static double Measure(Action action)
    {
        Figures.WarmUp(() =>
        {
            for (var i = 0; i < Steps; i++) action();
        });
        var shares = new List<double>();
        for (var i = 0; i < Figures.Full(Steps); i++)
        {
            var start = ThreadClock.Milliseconds;
            action();
            shares.Add((ThreadClock.Milliseconds - start) / (Budget * Step()));
        }
        return Figures.Median(shares);
    }

    /// <summary>Returns the milliseconds of processor time that it takes.</summary>
    public static double Step()
    {
        var start = ThreadClock.Milliseconds;
        foreach (var fighter in fighters) fighter.Step(fighters);
        return ThreadClock.Milliseconds - start;
    }

    private sealed class Fighter(int number)
    {
        private Vector2 place = new(number * 7919 % 1200, number * 104729 % 800);
        private Fighter? enemy;

        [MethodImpl(MethodImplOptions.AggressiveOptimization | MethodImplOptions.NoInlining)] // so it is as fast everywhere, from the first step
        public void Step(Fighter[] all)
        {
            if (enemy != null) place += Vector2.Normalize(enemy.place - place + Vector2.One) * 0.01f;
            var nearest = float.MaxValue;
            for (var i = number % 2 ^ 1; i < all.Length; i += 2)
                if (Vector2.DistanceSquared(all[i].place, place) is var distance && distance < nearest) (nearest, enemy) = (distance, all[i]);
        }
    }
}
