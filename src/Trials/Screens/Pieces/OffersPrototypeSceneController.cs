/*
 * Draws a kind of reward by number and builds it from the hero list, the power list or a named
 * offer. Credits take their amount from the configured offer and get 0 if it or its rewards are
 * missing, so a caller must expect empty rewards.
 */
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>The possible rewards of an offer.</summary>
internal static class OffersPrototypeSceneController
{
    /// <summary>
    /// Kinds must match the number of cases in the switch, or a new case is never drawn.
    /// </summary>
    private const int Packs = 6, AllHeroes = 4, Kinds = 5;

    /// <summary>
    /// Indexing by Count relies on an exclusive upper bound, so powers come in 5, 10, 15 or 20.
    /// Neither list may be empty.
    /// </summary>
    public static Reward RandomizeOfferReward(
        GameConfiguration configuration, HeroesInMapConfigurationDataAsset heroes, StorePowerConfigurations powers, bool onlyAllHeroes) =>
        (onlyAllHeroes ? AllHeroes : Rng.Range(0, Kinds)) switch
        {
            0 => Create(RewardType.Hero, heroes.heroConfigurations[Rng.Range(0, heroes.heroConfigurations.Count)].heroConfigurationKey, 1),
            1 => Create(RewardType.Power, powers.powerIcons[Rng.Range(0, powers.powerIcons.Count)].key, 5 * Rng.Range(1, 5)),
            2 => CreateCredits(configuration, $"offer_credits_pack{1 + Rng.Range(0, Packs)}"),
            3 => Create(RewardType.Techpoints, "offer_techpoints_pack1", 20 * Rng.Range(1, 5)),
            _ => Create(RewardType.AllHeroes, "offer_all_heroes_pack1", 1),
        };

    /// <summary>None if the offer doesn't exist.</summary>
    private static RewardImpl CreateCredits(GameConfiguration configuration, string offer) =>
        Create(RewardType.Credits, offer, configuration.GetOffer(offer)?.Rewards.FirstOrDefault()?.Count ?? 0);

    private static RewardImpl Create(RewardType type, string identifier, int count) => new() { rewardType = type, identifier = identifier, count = count };
}
