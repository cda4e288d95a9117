using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Quellmarch.Engine.Tests;

/// <summary>Waits for what happens beside the game, such as a server's answer or a written file, however busy the machine is.</summary>
internal static class Eventually
{
    /// <summary>Only ends a hang.</summary>
    public static readonly TimeSpan Limit = TimeSpan.FromMinutes(5);

    public static void Is(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var clock = Stopwatch.StartNew(); !condition(); Thread.Sleep(2))
        {
            Assert.True(clock.Elapsed < Limit, $"This never happened: {what}");
            GameLoop.RunSeconds(0.05);
        }
    }
}
