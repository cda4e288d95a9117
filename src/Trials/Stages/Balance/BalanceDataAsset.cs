using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Where the balance table demands less, and why.</summary>
public sealed class BalanceDataAsset : DataAsset
{
    /// <summary>The battles that may become easier at their end.</summary>
    public BalanceException[] calmEnds = [];

    /// <summary>The battles in which the scripted player may do nothing for a long time.</summary>
    public BalanceException[] watched = [];

    /// <summary>Null if the battle has to rise to its end.</summary>
    public static string? GetReasonForCalmEnd(string battle) => Find(battle, static page => page.calmEnds);

    /// <summary>Null if orders have to matter all the time.</summary>
    public static string? GetReasonForWatching(string battle) => Find(battle, static page => page.watched);

    private static string? Find(string battle, Func<BalanceDataAsset, BalanceException[]> exceptions)
    {
        var id = GameManager.GetInstance().GetStagesManager().FindStage(battle)?.stageId;
        return Array.Find(exceptions(Assets.Load<BalanceDataAsset>("developer", "balance")!), exception => exception.stage == id)?.why;
    }
}

public sealed class BalanceException
{
    [NameOf("stage")] public string stage = "";
    public string why = "";
}
