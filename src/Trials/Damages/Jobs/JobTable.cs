using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Whose job it is: asks all squads the same, and judges whether each of them is needed.</summary>
internal sealed class JobTable
{
    public IReadOnlyList<JobColumn> Columns { get; } =
        [.. Assets.Load<JobsDataAsset>("developer", "jobs")!.moments.SelectMany(static moment => new[] { new JobColumn(moment, false), new JobColumn(moment, true) })];

    /// <summary>What one of its members is called.</summary>
    public static string NameOf(SquadKind squad) => Assets.LoadTemplate($"squads/{squad.Template}")!.Get<SquadBehaviour>()!.unit!.Name;

    public IEnumerable<string> FindFaults() => Columns.SelectMany(static column => column.FindFaults());
}
