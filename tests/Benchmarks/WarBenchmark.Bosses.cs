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

// The additional cost of a boss in a war that rages around him.
internal static partial class WarBenchmark
{
    private const int LongestWait = 400; // the time in seconds within which he must be at his busiest
    private const int LastPlace = 3;
    private const int SecondRound = 90; // in seconds; by then Karst has called each of his powers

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
                .Get<HealthBehaviour>()!, raads,
            static () => Hollow.SkipTo(LastPlace + 1));
    }

    private static void MeasureBoss(string name, string scene, Vector2 middle, Action call, Func<bool> isBusiest,
        Func<HealthBehaviour> health, Template[]? enemies = null, Action? end = null)
    {
        Tell($"{name} in a war", 0.25, () =>
        {
            GameLoop.Reset();
            var hasEnded = false;
            GenericLogic.InsteadOfOutcome = () => hasEnded = true;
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
            BattleClock.With(bossFrames);
            end?.Invoke();
            do
            {
                health().Kill();
                GameLoop.RunSeconds(1);
            } while (!hasEnded && !Figures.IsRehearsal);
            GameLoop.RunSeconds(warmUpSeconds);
            BattleClock.Without(bossFrames);
            GenericLogic.InsteadOfOutcome = null;
        }, BattleClock.TurnsOfLong);
    }
}
