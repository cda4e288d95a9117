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
    private const int Squads = 20;

    /// <summary>The same soldiers keep marching when their squads are switched off.</summary>
    private static void MeasureSquads()
    {
        BeginEmpty();

        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var template = Assets.LoadTemplate("squads/ArmyMarineSquad")!;
        var squads = new List<SquadBehaviour>();
        for (var i = 0; i < Squads; i++)
            squads.Add(player.SpawnSquad(new Vector2(-500, 60 * i), template, new Vector2(1700, 60 * i),
                doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        GameLoop.RunSeconds(WarmUpSeconds); // until they have arrived: on the way back they know the ground
        squads.ForEach(static squad => squad.ChangeSquadPosition(squad.rallyPoint with { X = -500 }, showFeedback: false));
        GameLoop.RunSeconds(5);
        var (with, bytes) = MeasureMarch(squads);
        squads.ForEach(static squad => squad.Object.SetActive(false));
        GameLoop.RunSeconds(1);
        var (without, _) = MeasureMarch(squads);
        Console.WriteLine(FormattableString.Invariant(
            $"{Squads} squads on the march: {with:0.000} ms a physics step; their soldiers alone: {without:0.000}; {bytes / Frames} bytes a frame"));
    }

    private static (double Step, long Bytes) MeasureMarch(List<SquadBehaviour> squads)
    {
        var steps = StepClock.Instance.Steps;
        steps.Clear();
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        GameLoop.Run(Frames);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        if (!squads.TrueForAll(static squad => squad.IsMoving())) throw new InvalidOperationException("The squads arrived too early");
        steps.Sort();
        return (steps[steps.Count / 2], bytes);
    }
}
