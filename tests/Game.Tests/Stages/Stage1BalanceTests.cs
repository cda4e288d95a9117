using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>How much the first stage hurts soldiers who just stand and shoot.</summary>
public sealed class Stage1BalanceTests : SceneTest
{
    private const int Battles = 8;
    private const float Tolerance = 0.08f, Longest = 200;
    private const string ForestBeaten = "EnemyGroupTriggerObjectiveClearForest", LastWave = "Checkpoint2TriggerCaptured", Won = "EnemyGroupEndTriggerFinal";

    // These lead a player to the crystals, but he is already there.
    private static readonly string[] way =
        ["AreaTriggerObjectiveClearForest", "VisionTriggerObjectiveActivateHero", "AreaTrigger", "AreaTrigger1", "AreaTrigger2", "AreaTrigger3"];

    /// <summary>The squads that there are command points for by then, around the crystals.</summary>
    private static readonly Vector2[] army = [new(740, 340), new(740, 270), new(800, 400), new(880, 350), new(860, 260)];

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    [Theory]
    [InlineData(GameDifficulty.Normal, 0.58f, 0.84f)]
    [InlineData(GameDifficulty.Veteran, 0.56f, 0.77f)]
    public void The_weakest_of_the_first_squad_and_the_last_army_keep_so_much_of_their_health(GameDifficulty difficulty, float inForest, float inLastWave)
    {
        Play("Stage1");
        AssertAverage(inForest, seed => FightInForest(difficulty, seed));
        AssertAverage(inLastWave, seed => FightLastWave(difficulty, seed));
    }

    /// <summary>A single battle depends on luck.</summary>
    private static void AssertAverage(float expected, Func<ulong, float> fight) =>
        Assert.InRange(Enumerable.Range(1, Battles).Average(seed => fight((ulong)seed)), expected - Tolerance, expected + Tolerance);

    private static float FightInForest(GameDifficulty difficulty, ulong seed)
    {
        Start(difficulty, seed);
        Player.SpawnSquad(SquadType.ARMY_RANGER, new Vector2(-290, -420));
        return WatchUntil(ForestBeaten, static soldiers => soldiers.Min());
    }

    private static float FightLastWave(GameDifficulty difficulty, ulong seed)
    {
        Start(difficulty, seed);
        foreach (var name in way) SceneObject.Find(name)!.SetActive(false);
        SceneObject.Find(TriggerLogicStage1.Barrier)!.DestroyNow();
        foreach (var place in army) Player.SpawnSquad(SquadType.ARMY_RANGER, place);
        var hero = Player.GetMainHeroSquad()!;
        hero.Object.SetActive(true);
        hero.GetHeroUnit()!.SetActive(true);
        GameLoop.RunSeconds(1);
        hero.ChangeSquadPosition(new Vector2(760, 300), showFeedback: false);
        hero.GetHeroUnit()!.Transform.Place(new Vector3(760, 300, 0));
        WatchUntil(LastWave, static soldiers => soldiers.Average());
        return WatchUntil(Won, static soldiers => soldiers.Average());
    }

    private static void Start(GameDifficulty difficulty, ulong seed)
    {
        GameLoop.Reset(seed);
        GameQuality.GameDifficulty = difficulty;
        Scenes.Load("Stage1");
        GameLoop.RunSeconds(2);
    }

    /// <summary>The lowest that this is until then, of the shares of health that the soldiers have at the same time.</summary>
    private static float WatchUntil(string eventName, Func<IEnumerable<float>, float> measure)
    {
        var (lowest, isOver) = (1f, false);
        Action<TriggerEvent, Trigger?, TriggerResult> listen = (raised, _, _) => isOver |= raised.GetEventName() == eventName;
        TriggerLogicDebug.Raised.Add(listen);
        for (var end = Time.Now + Longest; !isOver; GameLoop.RunSeconds(0.1))
        {
            Assert.True(Time.Now < end, $"{eventName} never came");
            var soldiers = UniqueGameObjects.GetWorld()!.GetSquads().SelectMany(static squad => squad.squadSlots)
                .Select(static slot => slot.unit == null ? 0 : slot.unit.Get<HealthBehaviour>()!.GetFactor());
            lowest = Math.Min(lowest, measure(soldiers.DefaultIfEmpty(1)));
        }
        TriggerLogicDebug.Raised.Remove(listen);
        return lowest;
    }
}
