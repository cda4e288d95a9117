using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>How well each squad does each job at one moment of the campaign.</summary>
internal sealed class JobColumn
{
    private const int Runs = 4;
    private const float Equal = 0.85f; // a squad that is as good as that counts as one of the best
    private const float Close = 0.65f; // chance alone moves a squad that far below them

    private readonly List<Job> jobs;
    private readonly List<SquadKind> squads;
    private readonly Dictionary<(SquadKind Squad, Job Job), float> results = [];
    private readonly Dictionary<SquadKind, float> prices = [];

    /// <param name="withUpgrades">The player has bought what somebody owns by then.</param>
    public JobColumn(JobMoment moment, bool withUpgrades)
    {
        Title = $"Stage {moment.stage}{(withUpgrades ? " +" : "")}";
        jobs = moment.jobs;
        squads = [.. SquadKind.All.Where(squad => FirstStages.Of(squad.Template) is > 0 and var first && first <= moment.stage)];
        OwnedByThen.Give(withUpgrades ? moment.stage - 1 : 0);
        var owned = GameManager.GetInstance().GetCurrentSavegame().GetPlayerUpgrades(); // the field begins a new game
        foreach (var job in jobs) Measure(job, owned);
    }

    public string Title { get; }

    /// <summary>What the squad is the best at, with a star if only for its energy.</summary>
    public string Describe(SquadKind squad) => !squads.Contains(squad) ? "" :
        string.Join(", ", jobs.Where(job => IsBest(squad, job, forEnergy: true) || IsBest(squad, job, forEnergy: false))
            .Select(job => IsBest(squad, job, forEnergy: false) ? job.name : job.name + "*"));

    /// <summary>Squads that are far from the best at everything, or the best at more than half of the jobs, for both energy and command point.</summary>
    public IEnumerable<string> FindFaults()
    {
        foreach (var squad in squads)
        {
            var closest = jobs.MaxBy(job => Compare(squad, job))!;
            if (Compare(squad, closest) < Close)
                yield return $"{Title}: {JobTable.NameOf(squad)} is the best at nothing. Closest is {closest.name}, with {Compare(squad, closest):0%} of the best.";
            var many = jobs.FindAll(job => IsBest(squad, job, forEnergy: true) && IsBest(squad, job, forEnergy: false));
            if (many.Count * 2 > jobs.Count) yield return $"{Title}: {JobTable.NameOf(squad)} is the best at too much: {string.Join(", ", many.Select(static job => job.name))}";
        }
    }

    private bool IsBest(SquadKind squad, Job job, bool forEnergy) => Compare(squad, job, forEnergy) >= Equal;

    private float Compare(SquadKind squad, Job job) => Math.Max(Compare(squad, job, forEnergy: true), Compare(squad, job, forEnergy: false));

    /// <summary>1 for the best squad.</summary>
    private float Compare(SquadKind squad, Job job, bool forEnergy)
    {
        return Worth(squad) / squads.Max(Worth);

        float Worth(SquadKind one) => results[(one, job)] / (forEnergy ? prices[one] : 1);
    }

    private void Measure(Job job, PlayerUpgrades owned)
    {
        var field = new DamageField((squads.Count + 1) * Runs, () => Equip(owned));
        var lanes = new List<(SquadKind? Squad, JobLane Lane)>();
        for (var run = 0; run < Runs; run++)
        {
            lanes.Add((null, JobLane.Open(field, job, null)));
            foreach (var squad in squads) lanes.Add((squad, JobLane.Open(field, job, squad)));
        }
        Run(lanes.ConvertAll(static lane => lane.Lane));
        var without = Average(null);
        foreach (var squad in squads) (results[(squad, job)], prices[squad]) = (Average(squad) - without, field.GetPrice(squad));

        float Average(SquadKind? squad) => lanes.Where(lane => lane.Squad == squad).Average(static lane => lane.Lane.Result);
    }

    private static void Run(List<JobLane> lanes)
    {
        const float step = 0.5f; // seconds
        for (var time = step; lanes.Exists(static lane => !lane.IsOver); time += step)
        {
            GameLoop.RunSeconds(step);
            foreach (var lane in lanes)
                if (!lane.IsOver) lane.Step(time);
        }
    }

    private static void Equip(PlayerUpgrades owned)
    {
        var settings = GameSettings.CreateGameSettings();
        Upgrades.ConfigureUpgrades(settings, owned, UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File));
        GameSettings.currentGameSettings = settings;
    }
}
