namespace Quellmarch.Meta;

/// <summary>Adds everything that is granted to the savegame. It doesn't save; the caller has to.</summary>
public interface IRewardsProvider
{
    /// <summary>
    /// Grants the rewards and charges the price. Nothing is charged if the offer is too expensive or none of its rewards can be
    /// granted.
    /// </summary>
    IRewardsProvided Provide(Offer offer);

    IRewardsProvided ProvideReward(Reward reward);

    /// <summary>Whether all of its rewards can be granted now.</summary>
    bool CanProvide(Offer offer);

    /// <summary>Replaces "all heroes" with the individual heroes.</summary>
    void PreprocessRewards(List<Reward> rewards);
}

/// <summary>Everything that one call granted, in order.</summary>
public interface IRewardsProvided
{
    List<Reward> Rewards { get; }
}
