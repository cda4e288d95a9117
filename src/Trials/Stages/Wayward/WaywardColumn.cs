namespace Quellmarch.Developer;

/// <summary>An order in which a player does everything.</summary>
public sealed record WaywardColumn(string Title, WaywardOrder Order) : PageColumn(Title, ["--order", $"{Order}"])
{
    public static IReadOnlyList<WaywardColumn> All { get; } = [new("Farthest first", WaywardOrder.Farthest), new("Nearest first", WaywardOrder.Nearest)];

    public override string Describe(string battle, IReadOnlyList<StageResult?> results) => results[0] switch
    {
        null => "**failed**",
        { Won: true } victory => victory.Clock,
        { Won: false } defeat => WaywardLosses.GetReason(battle) is { } reason ? $"lost {defeat.Clock}: {reason}" : $"**lost** {defeat.Clock}",
        _ => "**no end**",
    };
}
