using System.IO;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

// Bosses fall again and again, in the middle of whatever they do. After each fight the field must be as it was before.
public static partial class SoakRun
{
    private const float Sight = 3000, StaffPause = 2.5f; // they are few, and must come to do what they came for
    private const int LongestEnd = 300; // seconds in which a boss who is killed whenever he can be must have fallen

    /// <summary>Scenes of their own, with somebody among the <see cref="StageRun"/>'s players who calls them.</summary>
    private static readonly string[] bosses = ["grumble", "clerk", "karst"];

    /// <summary>Copies that stay when all is over: what the player may still gather, what he is shown, and what hangs about the dead boss.</summary>
    private static readonly HashSet<string> remains =
    [
        "Energy heap", "Small energy heap", "Command point token", "CaptureIndicator", "SecondaryNotification",
        "Repair kit", "Smoke", "Rocks explosion", "Beam spot",
    ];

    private static List<string> FightBoss(string scene, int minutes, TextWriter report)
    {
        var faults = new List<string>();
        for (var (second, fight) = (0, 1); second < minutes * 60; fight++)
        {
            var hasEnded = false;
            GenericLogic.InsteadOfOutcome = () => hasEnded = true;
            Scenes.Load(scene);
            GameLoop.RunSeconds(1);
            var before = InUse();
            var player = StageRun.JoinWinner(scene);
            GameLoop.Run(1);
            // He and the Rarozira stay to the end: without anybody the fight would be lost.
            ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!.GetHeroUnit()!.GetHealthComponent()!.SetInvulnerable(true);
            if (RaadBossStage.FindRarozira() is { Exists: true } rarozira) rarozira.health!.SetInvulnerable(true);
            var boss = new SceneObject("Boss at random").Add<BossesAtRandom>();
            var staff = new SceneObject("Staff at random").Add<EnemiesAtRandom>();
            staff.pause.total = StaffPause;
            for (var end = minutes * 60 + LongestEnd; !hasEnded && second < end; second++)
            {
                boss.IsInHurry = second >= minutes * 60;
                GameLoop.RunSeconds(1);
                if (second % 60 == 59) report.WriteLine($"minute {second / 60 + 1}: {Sum()}");
            }
            report.WriteLine($"fight {fight}: {(hasEnded ? "over" : "without end")} after {second} seconds");
            if (!hasEnded) faults.Add($"{scene}: the boss can't be killed");
            player.Object.Destroy();
            boss.Enabled = staff.Enabled = false;
            faults.AddRange(Review(before).Select(fault => $"fight {fight}: {fault}"));
            PoolManager.Clear();
            GenericLogic.InsteadOfOutcome = null;
        }
        return faults;
    }

    private static List<string> Review(Dictionary<Template, int> before)
    {
        var balloon = new SceneObject("Balloon");
        balloon.SetActive(false);
        balloon.Add<FixedUnitVisionScript>().visionRange = Sight; // whom nobody sees nobody can select
        balloon.SetActive(true);
        GameLoop.RunSeconds(SecondsToLand);
        SendEverybodyHome();
        SendStragglersHome();
        SendHome<EnemyPeripheralBossBlocker>(); // these two hold tower holders to the end of the battle
        SendHome<EnemyPeripheralBossCrawlerController>();
        GameLoop.RunSeconds(SecondsToSettle);
        var faults = EnemyReview.Run();
        faults.AddRange(EnemyReview.RunSoldiers());
        GameLoop.RunSeconds(SecondsToLand); // what they have shot meanwhile
        faults.AddRange(InUse().Where(pool => !remains.Contains(pool.Key.Name) && pool.Value > before.GetValueOrDefault(pool.Key))
            .Select(pool => $"{pool.Key.Name}: {pool.Value - before.GetValueOrDefault(pool.Key)} never came back to their pool"));
        return faults;
    }

    private static void SendHome<T>() where T : Component
    {
        var all = new List<T>();
        SceneObject.FindAll(all);
        foreach (var one in all) PoolManager.ReturnToPoolOrDestroy(one.Object);
    }

    private static Dictionary<Template, int> InUse() => PoolManager.GetAllPools().OfType<GameObjectPool>()
        .Where(static pool => pool.ObjectsInUse > 0).ToDictionary(static pool => pool.Template, static pool => pool.ObjectsInUse);
}
