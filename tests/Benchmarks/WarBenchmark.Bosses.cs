using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Stages;

namespace Quellmarch.Benchmarks;

// What a boss costs at his busiest, in a war that rages around him. The clock only runs while he, a part of his body, one of his powers,
// beams or shots, or a member of his staff has its turn, in a physics step or in the frames that follow it. This includes everything they
// cause in their turn, such as damage. The war around them has its own turns, which don't count, so its ups and downs don't matter.
// His routines, tweens and collisions are left out, because together they take less than a hundredth of the budget.
internal static partial class WarBenchmark
{
    private const int LongestWait = 400; // the time in seconds within which he must be at his busiest
    private const int LastPlace = 3;
    private const int SecondRound = 90; // in seconds; by then Karst has called each of his powers
    private const string BossTemplates = "bosses/";

    private static readonly int bossFrames = Figures.Full(1200, 10);

    private static readonly Vector2[] fieldsAround = [new(-500, -260), new(500, -260), new(-500, 260), new(500, 260)];

    private static ClerkZeroArena Office => (ClerkZeroArena)TriggerLogic.Current!;
    private static FellwrightBossControllerImplementation Digger =>
        ((TriggerLogicFellwrightBoss)TriggerLogic.Current!).bossControllerObject.Get<FellwrightBossControllerImplementation>()!;

    private static TriggerLogicStage21 Hollow
    {
        get
        {
            var arena = (TriggerLogicStage21)TriggerLogic.Current!;
            if (arena.Rarozira is { Exists: true } rarozira) rarozira.health!.SetInvulnerable(true); // without her the fight is lost
            return arena;
        }
    }

    private static int CountCharges()
    {
        var charges = new List<RaadBossPowerBaseScript>();
        SceneObject.FindAll(charges);
        return charges.Count;
    }

    private static void MeasureBosses()
    {
        Assets.OpenContent(GameFolders.Content);
        StoryFile.Register();
        TestScenes.Register();
        Scenes.Load("machine_war");
        GameLoop.Run(1);
        var machines = SceneObject.Find("Invaders")!.Get<WarArmy>()!.kinds;
        MeasureBoss("Old Grumble", "grumble", new Vector2(200, 200), static () => { },
            static () => Digger is { CurrentState: FellwrightBossStates.Attacking, CurrentCycle: > 0 }, static () => Digger.Health);
        var middle = new Vector2(1200, 740);
        MeasureBoss("Clerk Zero with his staff", "clerk", middle, static () => Office.SkipTo(2),
            static () =>
            {
                // In a war they die sooner than he sends them.
                if (Office is { Act: 2, Clerk: { IsTransitioning: false, SecondState: { IsBusy: false } office } }) office.StartWave();
                return Office is { Act: 2, Clerk: { SecondState.CurrentCycle: > 0, controller.HasMaximumMinions: true } };
            },
            static () => Office.Clerk!.controller.health, machines);
        MeasureBoss("Clerk Zero with three beams", "clerk", middle, static () => Office.SkipTo(3),
            static () => Office is { Act: 3, Clerk.ThirdState: { Cycle: > 2, Doing: EnemyPeripheralBossAIBeamState.State.FiringBeams } },
            static () => Office.Clerk!.controller.health, machines);
        var secondsThere = 0;
        Scenes.Load("raad_war");
        GameLoop.Run(1);
        var raads = SceneObject.Find("Invaders")!.Get<WarArmy>()!.kinds;
        MeasureBoss("Karst", "karst", new Vector2(3100, 740),
            () =>
            {
                secondsThere = 0;
                Hollow.SkipTo(LastPlace);
            },
            () => Hollow.IsFighting && Hollow.bossPositionsController.CurrentPosition == LastPlace && ++secondsThere > SecondRound && CountCharges() > 1,
            static () => Hollow.bossPositionsController.Positions[Math.Max(0, Hollow.bossPositionsController.CurrentPosition - 1)].raadBoss
                .Get<HealthBehaviour>()!, raads);
    }

    private static void MeasureBoss(string name, string scene, Vector2 middle, Action call, Func<bool> isBusiest,
        Func<HealthBehaviour> health, Template[]? enemies = null)
    {
        var what = $"{name} in a war";
        var (war, _) = BattleClock.Compare(() =>
        {
            GameLoop.Reset();
            Scenes.Load(scene);
            GameLoop.Run(1);
            foreach (var field in fieldsAround)
            {
                var arena = new SceneObject("Arena").Add<Arena>();
                arena.Transform.Position = new Vector3(middle + field, 0);
                arena.count = Figures.Full(UnitsPerArena / 2, 5);
                (arena.others, arena.mostOthers) = (enemies, fieldsAround.Length * arena.count);
            }
            SpriteCache.Instance.IsPrepared = false; // the armies come before the battle begins
            GameLoop.Run(1);
            SpriteCache.Instance.ExpectScene();
            SpriteCache.Instance.IsPrepared = true;
            GameLoop.RunSeconds(warmUpSeconds);
            call();
            for (var second = 0; !isBusiest() && !Figures.IsRehearsal; second++)
            {
                if (second == LongestWait) throw new InvalidOperationException($"{name} never comes to his busiest");
                GameLoop.RunSeconds(1);
                if (health().IsAlive()) health().SetToMax();
            }
            BattleClock.With(bossFrames, IsOfBoss);
            Figures.Require(health().IsAlive() && !GenericLogic.IsGameFinished, $"The fight with {name} ends too soon");
        }, BattleClock.TurnsOfLong);
        Console.WriteLine(FormattableString.Invariant($"{what}: he takes {war.Part:0.00} of a physics step's budget, {Figures.Judge(what, war.Part, 0.25)}"));
    }

    private static bool IsOfBoss(SceneObject o)
    {
        if (o.MadeFrom is not { } templates) return false;
        for (var i = 0; i < templates.Count; i++)
            if (templates[i].StartsWith(BossTemplates, StringComparison.Ordinal)) return true;
        return false;
    }
}
