using System.Diagnostics;
using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Benchmarks;

// Everything that the player can call down on a battle.
internal static partial class WarBenchmark
{
    private static readonly int powerSeconds = Figures.Full(20), secondsToEnd = Figures.Full(30), strikes = Figures.Full(10);

    private static readonly List<SceneObject> heroes = [];

    private static Vector2 Middle => new Vector2(Arena.Width, Arena.Height) / 2;

    private static void MeasurePowers()
    {
        Tell("All powers at work", 0.25, static () =>
        {
            BeginWithPools();
            GameLoop.RunSeconds(warmUpSeconds);
            var powers = Powers();
            CastAll(powers);
            GameLoop.RunSeconds(secondsToEnd);
            BattleClock.Without(() => GameLoop.RunSeconds(powerSeconds));
            BattleClock.With(() =>
            {
                CastAll(powers);
                GameLoop.RunSeconds(powerSeconds);
            });
            GameLoop.RunSeconds(secondsToEnd);
            BattleClock.Without(() => GameLoop.RunSeconds(powerSeconds));
        });
        MeasurePowerBytes();
        MeasureFirstStrike();
    }

    /// <summary>There is no fight around, so everything that is allocated comes from the cast itself.</summary>
    private static void MeasurePowerBytes()
    {
        BeginEmpty();
        var report = new List<string>();
        foreach (var (name, power) in Powers())
        {
            var bytes = 0L;
            for (var cast = 0; cast < 3; cast++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                Cast(power);
                GameLoop.RunSeconds(powerSeconds);
                bytes = GC.GetAllocatedBytesForCurrentThread() - before;
                SendHome(); // whatever it has left there
                GameLoop.RunSeconds(1);
            }
            if (bytes > 0) report.Add($"{name} {bytes}");
        }
        Console.WriteLine($"Bytes of a third cast: {(report.Count == 0 ? "none" : string.Join(", ", report))}");
    }

    /// <summary>If only its units were removed, a squad would wait for them forever.</summary>
    private static void SendHome()
    {
        var world = UniqueGameObjects.GetWorld()!;
        foreach (var squad in world.GetSquads().ToList()) squad.DismissSquad(playSound: false);
        foreach (var unit in world.GetAllUnits()) PoolManager.ReturnToPoolOrDestroy(unit.Object);
    }

    /// <summary>The slowest frame of the first strike in a battle, during which the player must not have to wait, and of later ones.</summary>
    private static void MeasureFirstStrike()
    {
        BeginWithPools();
        GC.Collect(); // a window does this before the battle
        GameLoop.RunSeconds(5);
        var strike = Powers().First(static power => power.Name == "power_orbital_strike").Power;
        var (slowest, longest) = (new double[strikes], new double[strikes]);
        for (var i = 0; i < strikes; i++)
        {
            Cast(strike);
            for (var frame = 0; frame < 300; frame++)
            {
                var (start, begun) = (ThreadClock.Milliseconds, Stopwatch.GetTimestamp());
                GameLoop.Run(1);
                slowest[i] = Math.Max(slowest[i], ThreadClock.Milliseconds - start);
                longest[i] = Math.Max(longest[i], Stopwatch.GetElapsedTime(begun).TotalMilliseconds);
            }
        }
        Console.WriteLine(FormattableString.Invariant(
            $"Slowest frame of the first strike: {slowest[0]:0.0} ms, with waits {longest[0]:0.0}, {Figures.Judge("Slowest frame of the first strike", slowest[0] / BareBattle.Slowness, StageBenchmark.Unfelt, " ms")}; of the tenth: {slowest[^1]:0.0}, with waits {longest[^1]:0.0}"));
    }

    private static void BeginWithPools()
    {
        Begin(4);
        Assets.Load<PoolSceneConfiguration>("", "battle_pools")!.ConfigurePool();
        heroes.Clear();
        foreach (var hero in new[] { "heroes/marine", "heroes/mecha" }) heroes.Add(SpawnHero(Assets.LoadTemplate(hero)!));
    }

    /// <summary>Invulnerable, so that he is there in all rounds.</summary>
    private static SceneObject SpawnHero(Template hero)
    {
        var squad = Assets.LoadTemplate("squads/ArmyHeroSquad")!;
        var unit = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!)
            .SpawnSquad(Middle, squad, Middle, doTeleportAnim: false, hero, showFeedback: false)!.GetSquadUnit(0)!;
        unit.Get<HealthBehaviour>()!.SetInvulnerable(true);
        return unit;
    }

    private static List<(string Name, PowerControllerBase Power)> Powers() =>
    [
        .. Assets.Load<InappConfigurationDataAsset>("", "InappsConfigurationData")!.inappConfigurations
            .Select(static data => (data.inappConfigurationKey, new PowerControllerBase(data)))
    ];

    private static void CastAll(List<(string Name, PowerControllerBase Power)> powers)
    {
        foreach (var (_, power) in powers) Cast(power);
        CastHeroPowers(0);
        GameLoop.RunSeconds(2); // the mecha has to finish his first one
        CastHeroPowers(1);
    }

    private static void CastHeroPowers(int index)
    {
        foreach (var hero in heroes)
        {
            var powers = new List<InvokeHeroPowerScript>();
            hero.GetAll(powers);
            powers[index].heroSpecial.Recharge();
            if (!powers[index].InvokeSpecial(Middle)) throw new InvalidOperationException($"{hero.Name} didn't use {powers[index].heroSpecial}");
        }
    }

    private static void Cast(PowerControllerBase power)
    {
        power.Update(60);
        if (power.IsReady()) power.InvokeSpecial(Middle);
    }
}
