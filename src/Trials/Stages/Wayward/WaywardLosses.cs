namespace Quellmarch.Developer;

/// <summary>The battles that can be lost although no soldier falls, and why. All others have to be won, in whatever order somebody plays them.</summary>
internal static class WaywardLosses
{
    private static readonly Dictionary<string, string> reasons = new()
    {
        ["Stage9"] = "nobody stays at the terminal",
        ["Minigame3"] = "nobody stays at the exits",
        ["Minigame5"] = "the time runs out",
        ["Minigame7"] = "the time runs out",
        ["Minigame16"] = "nobody stays at the side switches",
        ["Minigame17"] = "nobody stays in the villages",
        ["Minigame20"] = "nobody stays with the wolves",
    };

    /// <summary>Null if the battle has to be won.</summary>
    public static string? GetReason(string battle) => reasons.GetValueOrDefault(battle);
}
