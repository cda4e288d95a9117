using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Only says that the player's data may have changed.</summary>
public sealed class PlayerEventBase : PlayerEvent
{
    public Dictionary<string, object> data = [];
}

public enum OfferEventType
{
    OfferImpression = 0,
    ButtonShown = 1,
    ButtonPressed = 2,
}

public sealed class OfferEvent : PlayerEvent
{
    public string offerIdentifier = "";
    public OfferEventType eventType;

    public override string ToString() => $"[OfferEvent:{eventType},id:{offerIdentifier}]";
}

public sealed class PowerPurchasedEvent : PlayerEvent
{
    /// <summary>The identifier of the offer in the store.</summary>
    public string powerIdentifier = "";
    public int count;
    public OfferCost? cost;

    public override string ToString() => $"[PowerPurchasedEvent:{powerIdentifier},quantity:{count},cost:{cost}]";
}

public sealed class HeroUnlockedEvent : PlayerEvent
{
    public string heroIdentifier = "";

    public override string ToString() => $"[HeroUnlockedEvent:{heroIdentifier}]";
}

/// <summary>The player has collected the reward.</summary>
public sealed class AchievementClaimEvent : PlayerEvent
{
    public IAchievement? achievement;
}

/// <summary>The player has started one of the alternative modes.</summary>
public sealed class ModesStarted : PlayerEvent;

/// <summary>The player has completed all alternative modes.</summary>
public sealed class ModesCompletedAll : PlayerEvent
{
    public int count;
}

/// <summary>The player has watched a video to its end.</summary>
public sealed class AdsEvent : PlayerEvent;

/// <summary>The player has entered an age.</summary>
public sealed class AgePolicyEvent : PlayerEvent
{
    public bool firstTime;
    public bool underage;
}
