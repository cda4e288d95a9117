using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Benchmarks;

// The player's input in a battle.
internal static partial class WarBenchmark
{
    private static readonly int Searches = Figures.Full(20000, 10);

    private static void MeasureHands()
    {
        var (many, few) = Figures.InTurns(static () => (MeasurePointer(16, UnitsPerArena), MeasurePointer(1, FewUnits)));
        Console.WriteLine(FormattableString.Invariant(
            $"What lies under the pointer: {many:0.00} µs among {16 * UnitsPerArena} units, {few:0.00} among {FewUnits}; {BareBattle.Judge("What lies under the pointer", many / 1000, 0.005)}"));

        var (bytes, selected) = (0L, 0);
        var (with, without) = Figures.InTurns(() => MeasureHands(out bytes, out selected));
        Console.WriteLine(FormattableString.Invariant(
            $"Hands with {selected} selected squads: {with - without:0.000} ms a frame, {BareBattle.Judge("Hands", with - without, 0.15)}; {bytes} bytes a frame"));
    }

    private static (double With, double Without) MeasureHands(out long bytes, out int selected)
    {
        Begin(4);
        new SceneObject("WorldCamera").Add<Camera>();
        var hands = Assets.LoadTemplate("battle")!.Instantiate();
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var template = Assets.LoadTemplate("squads/ArmyMarineSquad")!;
        var squads = new List<SquadBehaviour>();
        for (var i = 0; i < Squads; i++)
        {
            var place = new Vector2(-500, 60 * i);
            squads.Add(player.SpawnSquad(place, template, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        }
        GameLoop.RunSeconds(5);

        Time.Scale = 1e-6f; // input is handled while the battle runs; then a frame consists only of what follows input and objects
        var control = hands.GetInChildren<StandaloneUnitMovementControllerTouchBehaviour>()!;
        control.MakeSelection(squads.FindAll(control.IsSquadEnabled));
        InputFeed.Press(Key.Mouse0); // draws a rectangle
        (var with, bytes) = MeasureFrame(MovePointer);
        selected = control.GetSelection().Count;
        hands.DestroyNow();
        var (without, _) = MeasureFrame(MovePointer);
        return (with, without);

        static void MovePointer(int frame) => InputFeed.MovePointer(new Vector2(200 + frame % 400, 300 + frame % 200));
    }

    /// <summary>The microseconds needed to find the enemy at a point, on the same field with and without other fields around it.</summary>
    private static double MeasurePointer(int arenas, int units)
    {
        Begin(arenas, units: units);
        GameLoop.RunSeconds(10);
        var world = UniqueGameObjects.GetWorld()!;
        var places = world.GetPlayerUnits("Enemies").Select(unit => unit.GetPosition())
            .Where(place => Math.Abs(place.X) < Arena.Width / 2 && Math.Abs(place.Y) < Arena.Height / 2).ToArray();
        for (var i = 0; i < Searches; i++) world.GetTouchedEnemy(Players.PLAYER0, places[i % places.Length]); // to warm up
        var start = ThreadClock.Milliseconds;
        for (var i = 0; i < Searches; i++) world.GetTouchedEnemy(Players.PLAYER0, places[i % places.Length]);
        return 1000 * (ThreadClock.Milliseconds - start) / Searches;
    }
}
