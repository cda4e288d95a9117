using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Benchmarks;

// Squads on a long march.
internal static partial class WarBenchmark
{
    private const int Squads = 20, SecondsOfMarch = 60;

    /// <summary>The same soldiers keep marching when their squads are switched off.</summary>
    private static void MeasureSquads()
    {
        var (with, without) = BattleClock.Compare(static () =>
        {
            BeginEmpty();
            var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
            var template = Assets.LoadTemplate("squads/ArmyMarineSquad")!;
            var squads = new List<SquadBehaviour>();
            for (var i = 0; i < Squads; i++)
                squads.Add(player.SpawnSquad(new Vector2(-500, 60 * i), template, new Vector2(1700, 60 * i),
                    doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
            GameLoop.RunSeconds(SecondsOfMarch); // on the way back they know the ground
            squads.ForEach(static squad => squad.ChangeSquadPosition(squad.rallyPoint with { X = -500 }, showFeedback: false));
            GameLoop.RunSeconds(5);
            BattleClock.With(measuredFrames);
            squads.ForEach(static squad => squad.Object.SetActive(false));
            GameLoop.RunSeconds(1);
            BattleClock.Without(measuredFrames);
            Figures.Require(squads.TrueForAll(static squad => squad.IsMoving()), "The squads arrived too early");
        });
        Console.WriteLine(FormattableString.Invariant($"{Squads} squads on the march: a physics step takes {with.Step:0.00} of its budget; ")
            + FormattableString.Invariant($"their soldiers alone: {without.Step:0.00}; {with.Bytes / measuredFrames} bytes a frame"));
    }
}
