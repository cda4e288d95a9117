using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Benchmarks;

// The player's input in a battle.
internal static partial class WarBenchmark
{
    private static void MeasureHands()
    {
        var (many, few) = (MeasurePointer(16, UnitsPerArena), MeasurePointer(1, FewUnits));
        Console.WriteLine(FormattableString.Invariant($"What lies under the pointer takes {many:0.0000} of a step's budget among {16 * UnitsPerArena} units, ")
            + FormattableString.Invariant($"{Figures.Judge("What lies under the pointer", many, 0.005)}; among {FewUnits} {few:0.0000}"));

        var selected = 0;
        var (with, without) = BattleClock.Compare(() => selected = MoveHands());
        TellFrame($"Hands with {selected} selected squads", "Hands", with, without, 0.15);
    }

    private static int MoveHands()
    {
        Begin(4);
        UniqueGameObjects.GetMainPlayer()!.Object.Add<PlayerEnergyScript>();
        new SceneObject("Stage").Add<TriggerLogic>();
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
        GameLoop.RunSeconds(5); // until the award for so many squads has left the screen
        BattleClock.With(MovePointer);
        var selected = control.GetSelection().Count;
        hands.DestroyNow();
        BattleClock.Without(MovePointer);
        return selected;

        static void MovePointer()
        {
            for (var frame = 0; frame < measuredFrames; frame++)
            {
                InputFeed.MovePointer(new Vector2(200 + frame % 400, 300 + frame % 200));
                GameLoop.Run(1);
            }
        }
    }

    /// <summary>The share of a step's budget needed to find the enemy at a point, on the same field with and without other fields around it.</summary>
    private static double MeasurePointer(int arenas, int units)
    {
        Begin(arenas, units: units);
        GameLoop.RunSeconds(10);
        var world = UniqueGameObjects.GetWorld()!;
        var places = world.GetPlayerUnits("Enemies").Select(unit => unit.GetPosition())
            .Where(place => Math.Abs(place.X) < Arena.Width / 2 && Math.Abs(place.Y) < Arena.Height / 2).ToArray();
        return BareBattle.Measure(() =>
        {
            foreach (var place in places) world.GetTouchedEnemy(Players.PLAYER0, place);
        }) / places.Length;
    }
}
