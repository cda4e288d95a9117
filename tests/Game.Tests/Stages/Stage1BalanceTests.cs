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

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    [Theory]
    [InlineData(GameDifficulty.Normal, 0.58f, 0.54f)]
    [InlineData(GameDifficulty.Veteran, 0.56f, 0.46f)]
    public void The_weakest_soldier_keeps_so_much_of_his_health_on_average(GameDifficulty difficulty, float inForest, float inLastWave)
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
        return WatchUntil(ForestBeaten);
    }

    private static float FightLastWave(GameDifficulty difficulty, ulong seed)
    {
        Start(difficulty, seed);
        foreach (var name in way) SceneObject.Find(name)!.SetActive(false);
        SceneObject.Find(TriggerLogicStage1.Barrier)!.DestroyNow();
        Player.SpawnSquad(SquadType.ARMY_RANGER, new Vector2(740, 340));
        Player.SpawnSquad(SquadType.ARMY_RANGER, new Vector2(740, 270));
        var hero = Player.GetMainHeroSquad()!;
        hero.Object.SetActive(true);
        hero.GetHeroUnit()!.SetActive(true);
        GameLoop.RunSeconds(1);
        hero.ChangeSquadPosition(new Vector2(760, 300), showFeedback: false);
        hero.GetHeroUnit()!.Transform.Place(new Vector3(760, 300, 0));
        WatchUntil(LastWave);
        return WatchUntil(Won);
    }

    private static void Start(GameDifficulty difficulty, ulong seed)
    {
        GameLoop.Reset(seed);
        GameQuality.GameDifficulty = difficulty;
        Scenes.Load("Stage1");
        GameLoop.RunSeconds(2);
    }

    /// <summary>The lowest share of health that any soldier has until then.</summary>
    private static float WatchUntil(string eventName)
    {
        var (lowest, isOver) = (1f, false);
        Action<TriggerEvent, Trigger?, TriggerResult> listen = (raised, _, _) => isOver |= raised.GetEventName() == eventName;
        TriggerLogicDebug.Raised.Add(listen);
        for (var end = Time.Now + Longest; !isOver; GameLoop.RunSeconds(0.1))
        {
            Assert.True(Time.Now < end, $"{eventName} never came");
            foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
                foreach (var slot in squad.squadSlots)
                    lowest = Math.Min(lowest, slot.unit == null ? 0 : slot.unit.Get<HealthBehaviour>()!.GetFactor());
        }
        TriggerLogicDebug.Raised.Remove(listen);
        return lowest;
    }
}
