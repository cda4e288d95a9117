using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Where the balance table demands less, and why.</summary>
public sealed class BalanceDataAsset : DataAsset
{
    /// <summary>The battles that may become easier at their end.</summary>
    public CalmEnd[] calmEnds = [];

    /// <summary>Null if the battle has to rise to its end.</summary>
    public static string? GetReasonForCalmEnd(string battle)
    {
        var id = GameManager.GetInstance().GetStagesManager().FindStage(battle)?.stageId;
        return Array.Find(Assets.Load<BalanceDataAsset>("developer", "balance")!.calmEnds, end => end.stage == id)?.why;
    }
}

public sealed class CalmEnd
{
    [NameOf("stage")] public string stage = "";
    public string why = "";
}
