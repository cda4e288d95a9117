using System.IO;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Runs each war and the fights against each boss for a long time without a window, with random heroes, powers, stuns, recalls and
/// switches. Every minute it calculates a checksum of all units, so that two runs can be compared. At the end, both armies leave. Then
/// every unit must be as it was at the beginning, and every pool must have all of its copies back.
/// </summary>
public static partial class SoakRun
{
    private const int SecondsToLand = 3;    // time for everything that is still falling
    private const int Stragglers = 5;       // how often they are searched for
    private const int SecondsToSettle = 60; // the duration of the longest effects

    /// <summary>Each with an enemy for the heroes to test their powers on.</summary>
    private static readonly (string Scene, string Enemy)[] wars =
        [("war", "fellwright/grimcrusher"), ("machine_war", "peripheral/access_control"), ("raad_war", "raad/pyron_guard")];

    /// <summary>True if nothing is missing.</summary>
    public static bool Run(int minutes, TextWriter report)
    {
        var faults = 0;
        foreach (var (scene, enemy) in wars) Tell(scene, () => Fight(scene, enemy, minutes, report));
        foreach (var scene in bosses) Tell(scene, () => FightBoss(scene, minutes, report));
        return faults == 0;

        void Tell(string scene, Func<List<string>> fight)
        {
            report.WriteLine(scene);
            foreach (var fault in fight())
            {
                report.WriteLine(fault);
                faults++;
            }
        }
    }

    private static List<string> Fight(string scene, string enemy, int minutes, TextWriter report)
    {
        Scenes.Load(scene);
        GameLoop.Run(1); // the scene begins with the next frame
        var powers = new SceneObject("Powers").Add<PowersAtRandom>();
        var heroes = new SceneObject("Heroes").Add<HeroesAtRandom>();
        var enemies = new SceneObject("Enemies at random").Add<EnemiesAtRandom>();
        var switches = new SceneObject("Switches at random").Add<SwitchesAtRandom>();
        var ice = new SceneObject("Ice at random").Add<IceAtRandom>();
        for (var minute = 1; minute <= minutes; minute++)
        {
            GameLoop.RunSeconds(60);
            report.WriteLine($"minute {minute}: {Sum()}");
        }
        powers.Enabled = enemies.Enabled = switches.Enabled = ice.Enabled = false;
        heroes.AreResting = true;
        var calls = new List<Repeated>();
        SceneObject.FindAll(calls);
        foreach (var call in calls) call.Enabled = false;
        GameLoop.RunSeconds(SecondsToLand);
        SendEverybodyHome();
        GameLoop.Run(2);
        var faults = EnemyReview.FindReservedWrecks().ToList();
        SendStragglersHome();
        GameLoop.RunSeconds(SecondsToSettle);
        faults.AddRange(HeroReview.Run(heroes.Squads, Assets.LoadTemplate(enemy)!));
        SendEverybodyHome();
        heroes.SendHome();
        GameLoop.RunSeconds(SecondsToSettle);
        faults.AddRange(EnemyReview.Run());
        GameLoop.Run(2);

        faults.AddRange(PoolManager.GetAllPools().OfType<GameObjectPool>().Where(static pool => pool.ObjectsInUse != 0)
            .Select(static pool => $"{pool.Template.Name}: {pool.ObjectsInUse} never came back to their pool"));
        faults.AddRange(powers.StillCounting.Select(static power => $"{power} still counts something that is gone"));
        PoolManager.Clear();
        return faults;
    }

    private static string Sum()
    {
        var units = UniqueGameObjects.GetWorld()!.GetAllUnits();
        var sum = new UnitSum();
        sum.Add(units);
        return $"{units.Count} units, {sum}";
    }

    /// <summary>The last dead units may have left an egg or a portal that releases further units.</summary>
    private static void SendStragglersHome()
    {
        for (var i = 0; i < Stragglers; i++)
        {
            GameLoop.RunSeconds(SecondsToLand);
            SendEverybodyHome();
        }
    }

    private static void SendEverybodyHome()
    {
        var armies = new List<WarArmy>();
        SceneObject.FindAll(armies);
        foreach (var army in armies) army.Enabled = false;
        var sites = new List<Rebuilding>();
        SceneObject.FindAll(sites);
        foreach (var site in sites) site.Enabled = false;
        var world = UniqueGameObjects.GetWorld()!;
        foreach (var squad in world.GetSquads().ToList()) squad.DismissSquad(playSound: false);
        foreach (var unit in world.GetAllUnits())
        {
            if (unit.Object.Get<HeroUnitScript>() != null || unit.Object.Get<HeroSquadBehaviour>() != null) continue;
            // The squad of a gun that can't move is switched off, so the world doesn't know it.
            var member = unit.Object.GetInParents<SquadMemberBehaviour>();
            if (member != null && member.squad != null) member.squad.DismissSquad(playSound: false);
            else PoolManager.ReturnToPoolOrDestroy(unit.Object);
        }
    }
}
