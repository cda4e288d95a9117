using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Rewards to look at. The player doesn't get them.</summary>
internal static class RewardTrials
{
    public static readonly (string Name, Reward[] Given)[] All =
    [
        ("A hero", [New(RewardType.Hero, "hero_marine")]),
        ("Powers", [New(RewardType.Power, "power_orbital_strike", 3), New(RewardType.Power, "power_proximity_bollard", 12)]),
        ("Money", [New(RewardType.Credits, "", 1450), New(RewardType.Content, "wallpaper"), New(RewardType.Techpoints, "", 30)]),
        ("All heroes", [New(RewardType.AllHeroes, "")]),
    ];

    private static RewardImpl New(RewardType type, string identifier, int count = 1) => new() { rewardType = type, identifier = identifier, count = count };
}
