using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Who hurts whom: measures all of the player's attackers against all enemies, and judges the results.</summary>
internal sealed class DamageTable
{
    private const int PowersOfHero = 2;

    private readonly DamageTableDataAsset plan = Assets.Load<DamageTableDataAsset>("developer", "damages")!;

    public DamageTable()
    {
        _ = new DamageField(lanes: 1, withSpecials: false); // some of what distinguishes enemies is in its settings
        Enemies = plan.enemies.ConvertAll(enemy => EnemyKind.Describe(enemy, plan.NameOf(enemy)));
        var squads = Assets.LoadTemplate("army/Player")!.Get<SpecializationSquadsDataScript>()!.SquadsTemplates.OfType<Template>().ToList();
        var heroSquad = squads.Find(static squad => squad.Get<HeroSquadBehaviour>() != null)!;
        squads.Remove(heroSquad);
        var heroes = GameManager.GetInstance().GetHeroesManager().GetHeroes()
            .Select(static hero => Utils.GetHeroConfiguration(hero)?.heroTemplate).OfType<Template>().ToList();
        var powers = Assets.Load<InappConfigurationDataAsset>("", "InappsConfigurationData")!.inappConfigurations;

        Sections =
        [
            Measure("Squads", squads.Select(static squad => new SquadAttacker(squad)), hasSpecials: true),
            Measure("Heroes", heroes.Select(hero => new SquadAttacker(heroSquad, hero))),
            Measure("Heroes' powers", heroes.SelectMany(hero => Enumerable.Range(0, PowersOfHero).Select(i => new HeroPowerAttacker(heroSquad, hero, i)))),
            Measure("Towers", plan.towers.Select(tower => new TowerAttacker(tower, plan.NameOf(tower))), hasSpecials: true),
            Measure("Powers", powers.Select(static power => new PowerAttacker(power))),
        ];
    }

    public IReadOnlyList<EnemyKind> Enemies { get; }
    public IReadOnlyList<DamageSection> Sections { get; }
    public List<AttackRate> Rates { get; } = [];
    public IReadOnlyList<DamageReason> Reasons => plan.harmless;

    /// <summary>Zeros and wrong rates that have no reason, and reasons that aren't needed anymore.</summary>
    public List<string> FindFaults()
    {
        var faults = new List<string>();
        foreach (var column in Sections.SelectMany(static section => section.Columns))
            for (var i = 0; i < Enemies.Count; i++)
                if (column.Cells[i].HasZero && !AreExplained(plan.harmless, column.Attacker, Enemies[i].Groups))
                    faults.Add($"{column.Title} can't hurt {Enemies[i].Name}: {column.Cells[i]}");
        foreach (var rate in Rates)
            if (!rate.IsRight && !AreExplained(plan.rates, rate.Attacker, [rate.Attack]))
                faults.Add($"{rate.Title}: {rate.Attack} {rate.Measured:0.0} times a minute instead of {rate.Meant:0.0}");
        foreach (var reason in plan.harmless.Concat(plan.rates))
            faults.AddRange(reason.Unneeded.Select(name => $"\"{reason.why}\" explains nothing about {name} anymore"));
        return faults;
    }

    // All reasons are asked, so that each one knows whether it is needed.
    private static bool AreExplained(List<DamageReason> reasons, string attacker, IEnumerable<string> groups) =>
        reasons.Count(reason => reason.Explains(attacker, groups)) > 0;

    private DamageSection Measure(string title, IEnumerable<Attacker> attackers, bool hasSpecials = false)
    {
        var columns = new List<DamageColumn>();
        foreach (var attacker in attackers)
            foreach (var withSpecials in hasSpecials ? [false, true] : new[] { false })
            {
                columns.Add(DamageColumn.Measure(attacker, Enemies, withSpecials));
                Rates.AddRange(AttackRate.Measure(attacker, plan.target, withSpecials));
            }
        return new DamageSection(title, columns);
    }
}
