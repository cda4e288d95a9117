using Quellmarch.Scripting;

namespace Quellmarch.Menus;

/// <summary>Alternative ways to play a stage, in the order in which they are offered.</summary>
public sealed class AlternativeModeListData : DataAsset
{
    [Authored] private List<StageModeConfiguration> missions = [];

    public AlternativeModeListData() { }

    public AlternativeModeListData(IEnumerable<StageModeConfiguration> missions) => this.missions = [.. missions];

    /// <summary>Returns a new list.</summary>
    public List<StageModeConfiguration> GetMissions() => [.. missions];

    /// <summary>The mode that uses these scenes.</summary>
    public StageModeConfiguration? GetMission(MultisceneAsset stage) => missions.Find(mission => ReferenceEquals(mission.stage, stage));
}
