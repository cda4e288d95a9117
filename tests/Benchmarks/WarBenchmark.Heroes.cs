using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Benchmarks;

// Every hero with all skills, using a power whenever one is ready.
internal static partial class WarBenchmark
{
    private static readonly int secondsToBegin = Figures.Full(15), secondsOfHero = Figures.Full(15), secondsOfCast = Figures.Full(12);
    private const double MostForHero = 0.5;

    private static readonly string[] witnesses = ["fellwright/grimcrusher", "fellwright/grimcrusher", "fellwright/fellwing", "fellwright/vilerunner"];

    private static void MeasureHeroes()
    {
        var keys = GameManager.GetInstance().GetHeroesManager().GetHeroes().Where(static key => Utils.GetHeroConfiguration(key)?.heroTemplate != null).ToList();
        if (Figures.IsRehearsal) keys.RemoveAll(static key => key != HeroesConstants.HeroMarineKey);
        var steps = keys.ToDictionary(static key => key, static key => BattleClock.Compare(() => UsePowers(key)).With.Step);
        var marine = steps[HeroesConstants.HeroMarineKey];
        var (heaviest, most) = steps.MaxBy(static step => step.Value);
        Console.WriteLine(FormattableString.Invariant($"{heaviest} in a battle, the dearest of {keys.Count} heroes: a physics step takes {most:0.00} of its budget, ")
            + FormattableString.Invariant($"with the marine {marine:0.00}; the difference is {most - marine:0.00}, {Figures.Judge("The dearest hero in a battle", most - marine, MostForHero)}"));
        var bytes = keys.SelectMany(MeasureCasts).ToList();
        Console.WriteLine($"Bytes of a third use of their powers: {(bytes.Count == 0 ? "none" : string.Join(", ", bytes))}");
    }

    private static void UsePowers(string key)
    {
        Begin(4);
        var hero = Bring(key);
        for (var half = 0; half < 2 * secondsToBegin; half++) UseWhatIsReady(hero);
        BattleClock.With(() =>
        {
            for (var half = 0; half < 2 * secondsOfHero; half++) UseWhatIsReady(hero);
        });
    }

    /// <summary>Among a few enemies who only watch.</summary>
    private static IEnumerable<string> MeasureCasts(string key)
    {
        BeginEmpty();
        var hero = Bring(key);
        for (var i = 0; i < witnesses.Length; i++)
        {
            var witness = PoolManager.Spawn(Assets.LoadTemplate(witnesses[i])!)!;
            witness.Transform.Place(new System.Numerics.Vector3(Middle, 0) + new System.Numerics.Vector3(60 + 20 * i, 30 * i - 45, 0));
            witness.Get<HealthBehaviour>()!.SetInvulnerable(true);
            witness.Get<Units.ActionsBehaviour>()!.Enabled = false;
        }
        var powers = new List<InvokeHeroPowerScript>();
        hero.GetAll(powers);
        foreach (var power in powers)
        {
            var bytes = 0L;
            for (var use = 0; use < 3; use++)
            {
                power.heroSpecial.Recharge();
                var before = GC.GetAllocatedBytesForCurrentThread();
                if (power.CanInvoke()) power.InvokeSpecial(Middle);
                GameLoop.RunSeconds(secondsOfCast);
                bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            }
            if (bytes > 0) yield return $"{key} {power.configurationKey} {bytes}";
        }
    }

    private static SceneObject Bring(string key)
    {
        var levels = new ProgressionSystemCommonConfiguration();
        var best = new HeroData { heroKey = key, level = levels.MaxHeroLevel };
        Array.Fill(best.skillsLevel, levels.MaxHeroSkillLevel);
        var progression = ConfigurationFactory.createConfigurationFromJSON(HeroesManagerImpl.HeroesSettingsFile);
        HeroProgression.Configure(GameSettings.currentGameSettings, best, progression);
        return SpawnHero(Utils.GetHeroConfiguration(key)!.heroTemplate!);
    }

    private static void UseWhatIsReady(SceneObject hero)
    {
        var powers = new List<InvokeHeroPowerScript>();
        hero.GetAll(powers);
        foreach (var power in powers)
            if (power.CanInvoke()) power.InvokeSpecial(Middle);
        GameLoop.RunSeconds(0.5);
    }
}
