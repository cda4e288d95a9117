namespace Quellmarch.Meta;

/// <summary>
/// Where everything that is granted enters the savegame. It doesn't save; whoever asks does, when he is done.
/// </summary>
public interface IRewardsProvider
{
    /// <summary>Grants the rewards and takes the price. An offer that can't be paid, or of which nothing could be granted, costs nothing.</summary>
    IRewardsProvided Provide(Offer offer);

    IRewardsProvided ProvideReward(Reward reward);

    /// <summary>Whether each of its rewards can be granted now.</summary>
    bool CanProvide(Offer offer);

    /// <summary>Puts each single hero in the place of "all heroes".</summary>
    void PreprocessRewards(List<Reward> rewards);
}

/// <summary>What was granted by one call, in its order.</summary>
public interface IRewardsProvided
{
    List<Reward> Rewards { get; }
}
