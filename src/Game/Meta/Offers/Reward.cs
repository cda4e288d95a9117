namespace Quellmarch.Meta;

/// <summary>One thing that the player receives.</summary>
public interface Reward
{
    /// <summary>The key of the hero or power; empty for money.</summary>
    string? Identifier { get; }
    RewardType Type { get; }
    int Count { get; }
}

/// <summary>Content uses the numbers.</summary>
public enum RewardType
{
    Hero = 0,
    Power = 1,
    Credits = 2,
    Techpoints = 3,
    /// <summary>Every hero that has an offer.</summary>
    AllHeroes = 4,
    /// <summary>Never granted.</summary>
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
