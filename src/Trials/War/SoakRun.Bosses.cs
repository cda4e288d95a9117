using System.IO;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

// Kills bosses again and again, whatever they are doing. After each fight, the field must be as it was before.
public static partial class SoakRun
{
    private const float Sight = 3000, StaffPause = 2.5f; // there are few of them, and they must have time to do their work
    private const int LongestEnd = 300; // the maximum number of seconds until a boss is dead who is killed as soon as possible

    /// <summary>Scenes in which one of the <see cref="StagePlayers"/> can call the boss.</summary>
    private static readonly string[] bosses = ["grumble", "clerk", "karst"];

    /// <summary>Copies that can stay after the fight: things that the player can still collect, displays, and effects around the dead boss.</summary>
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
            var player = StagePlayers.JoinWinner(scene);
            GameLoop.Run(1);
            // He and the Rarozira have to survive, because the fight would be lost without any units.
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
        balloon.Add<FixedUnitVisionScript>().visionRange = Sight; // a unit that isn't visible can't be selected
        balloon.SetActive(true);
        GameLoop.RunSeconds(SecondsToLand);
        SendEverybodyHome();
        SendStragglersHome();
        SendHome<EnemyPeripheralBossBlocker>(); // these two block tower sites until the end of the battle
        SendHome<EnemyPeripheralBossCrawlerController>();
        GameLoop.RunSeconds(SecondsToSettle);
        var faults = EnemyReview.Run();
        faults.AddRange(EnemyReview.RunSoldiers());
        GameLoop.RunSeconds(SecondsToLand); // the projectiles that they have fired in the meantime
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
