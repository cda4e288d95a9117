using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Measures how hard pressed the player is: how much of his side falls, and how much stands before him. Films don't count.</summary>
internal sealed class PressWatch
{
    private const double LookAgain = 0.5; // seconds
    private const float Near = 450;
    private const float Hard = 30; // seconds in which a whole squad or a building falls, if nothing is left to wish for
    private const float OfLosses = 0.6f, OfEnemies = 1 - OfLosses; // their weights
    private const int Lately = 10; // looks
    private const float Hurts = 0.1f; // of a squad or a building

    private readonly HealthLost own = new(Players.PLAYER_0);
    private readonly List<(float Lost, float Before)> looks = [];
    private double next;

    /// <summary>Whether the player should do something about his losses of the last seconds.</summary>
    public bool IsHurt => looks.TakeLast(Lately).Sum(static look => look.Lost) > Hurts;

    /// <summary>A digit from 0 to 8 for each twelfth of the battle.</summary>
    public string Curve => looks.Count < StageResult.Steps ? "" : Measure(look => look * StageResult.Steps / looks.Count, OfLosses, OfEnemies);

    /// <summary>The same for every ten seconds, then the losses alone and the enemies alone, to see what a battle lacks.</summary>
    public string InDetail => $"{MeasureMinutes(OfLosses, OfEnemies)}, losses {MeasureMinutes(1, 0)}, enemies {MeasureMinutes(0, 1)}";

    public void Look()
    {
        if (Time.Now < next) return;
        next = Time.Now + LookAgain;
        if (TriggerLogic.Current is not { InCinematicMode: false })
        {
            own.Forget();
            return;
        }
        var world = UniqueGameObjects.GetWorld()!;
        looks.Add((own.Look(world), CountEnemies(world)));
    }

    private string MeasureMinutes(float ofLosses, float ofEnemies) => string.Join(' ',
        Measure(static look => (int)(look * LookAgain / 10), ofLosses, ofEnemies).Chunk(6).Select(static minute => new string(minute)));

    private string Measure(Func<int, int> stepOf, float ofLosses, float ofEnemies)
    {
        var steps = looks.Index().GroupBy(look => stepOf(look.Index), static look => look.Item)
            .Select(static step => (Lost: step.Average(static look => look.Lost), Before: step.Average(static look => look.Before))).ToList();
        var most = steps.Select(static step => step.Before).OrderDescending().ElementAtOrDefault(1); // a single crowd shouldn't dwarf all others
        return string.Concat(steps.Select(step => MathF.Round(StageResult.HardestPress * (ofLosses * Math.Min(1, step.Lost * Hard / (float)LookAgain)
            + ofEnemies * (most > 0 ? Math.Min(1, step.Before / most) : 0)))));
    }

    /// <summary>The health of those whom he can see near his units.</summary>
    private static float CountEnemies(World world)
    {
        var units = world.GetPlayerUnits(Players.PLAYER_0);
        return world.GetPlayerUnits(Players.PLAYER_1).FindAll(enemy => enemy.targetType == TargetType.Unit && enemy.IsAlive()
            && VisiblityLayers.IsVisible(enemy.Object) && units.Exists(unit => Vector2.Distance(unit.GetPosition(), enemy.GetPosition()) < Near))
            .Sum(static enemy => enemy.health!.currentHealth);
    }
}
