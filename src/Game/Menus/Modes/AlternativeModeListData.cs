using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Menus;

/// <summary>Other ways to play a stage, in the order in which the player is offered them.</summary>
public sealed class AlternativeModeListData : DataAsset
{
    [Authored] private List<StageModeConfiguration> missions = [];

    public AlternativeModeListData() { }

    public AlternativeModeListData(IEnumerable<StageModeConfiguration> missions) => this.missions = [.. missions];

    /// <summary>A list of one's own.</summary>
    public List<StageModeConfiguration> GetMissions() => [.. missions];

    /// <summary>That which is played in these scenes.</summary>
    public StageModeConfiguration? GetMission(MultisceneAsset stage) => missions.Find(mission => ReferenceEquals(mission.stage, stage));
}
