namespace Quellmarch.Meta;

/// <summary>One thing that the player is given.</summary>
public interface Reward
{
    /// <summary>The key of the hero or power; nothing for money.</summary>
    string? Identifier { get; }
    RewardType Type { get; }
    int Count { get; }
}

/// <summary>Content writes the number.</summary>
public enum RewardType
{
    Hero = 0,
    Power = 1,
    Credits = 2,
    Techpoints = 3,
    /// <summary>Every hero for whom there is an offer.</summary>
    AllHeroes = 4,
    /// <summary>Nobody grants it.</summary>
    Content = 5,
}

public sealed class RewardImpl : Reward
{
    public string? identifier;
    public RewardType rewardType;
    public int count;

    string? Reward.Identifier => identifier;
    RewardType Reward.Type => rewardType;
    int Reward.Count => count;
}
