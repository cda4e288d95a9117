using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Benchmarks;

// Towers that fire continuously.
internal static partial class WarBenchmark
{
    private const int Towers = 30;

    /// <summary>The same enemies are there when the towers are gone.</summary>
    private static void MeasureTowers()
    {
        foreach (var kind in (string[])["minigun", "laser", "rocket"]) TellOne($"A firing {kind} tower", Towers, 1.5, () => FireTowers(kind));
    }

    private static void FireTowers(string kind)
    {
        BeginEmpty();
        var (tower, enemy) = (Assets.LoadTemplate($"structures/{kind}_tower")!, Assets.LoadTemplate("fellwright/fellplague")!);
        var towers = new List<SceneObject>();
        for (var i = 0; i < Towers; i++)
        {
            var place = new Vector3(-400 + i % 6 * 350, -200 + i / 6 * 280, 0);
            towers.Add(PoolManager.Spawn(tower)!);
            towers[i].Transform.Place(place);
            for (var j = 0; j < 3; j++) AddVictim(enemy, place + new Vector3(j * 30 - 30, -110, 0));
        }
        GameLoop.RunSeconds(warmUpSeconds);
        var missing = Missing();
        Toggle(isOn => towers.ForEach(tower => tower.SetActive(isOn)), seconds: 5);
        Figures.Require(Missing() > missing, "The towers don't fire");

        static float Missing() => UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Sum(static unit => unit.health!.GetMissingHealth());
    }

    /// <summary>He stands still and doesn't die.</summary>
    private static void AddVictim(Template template, Vector3 place)
    {
        var unit = PoolManager.Spawn(template)!;
        unit.Transform.Place(place);
        var health = unit.Get<HealthBehaviour>()!;
        health.initHealth = health.currentHealth = 1e7f;
        unit.Get<StunActionScript>()!.Stun();
    }
}
