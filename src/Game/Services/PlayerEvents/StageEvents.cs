namespace Quellmarch.Services;

public enum IngameEventType
{
    Started = 0,
    Victory = 1,
    Defeat = 2,
    Restart = 3,
    Quit = 4,
}

/// <summary>The data that all events of a stage have in common.</summary>
public abstract class IngameEventBase : PlayerEvent
{
    /// <summary>The name of the difficulty, such as "Normal".</summary>
    public string difficulty = "";
    public string stageId = "";
    public string selectedHeroKey = "";
    public float playedTimeInSecs;
    /// <summary>How often the player has entered the stage.</summary>
    public int playedCount;
}

/// <summary>A stage began or ended.</summary>
public sealed class IngameEvent : IngameEventBase
{
    public IngameEventType eventType;
}

/// <summary>The total spent on powers in a stage.</summary>
public sealed class CreditsConsumedEvent : IngameEventBase
{
    public int totalConsumedCredits;

    public override string ToString() => $"[CreditsConsumedEvent:{totalConsumedCredits}]";
}

/// <summary>The cost of one power in a stage.</summary>
public sealed class PowerConsumedEvent : IngameEventBase
{
    public string powerKey = "";
    public int consumedCredits;
    public int count;

    public override string ToString() => $"[PowerConsumedEvent:{powerKey},{consumedCredits}]";
}

/// <summary>The credits spent and earned in a stage.</summary>
public sealed class StageCreditsBalanceEvent : IngameEventBase
{
    public PlayerCreditsStageUsage? creditsStageUsage;
    public int creditsEarned;
}

/// <summary>The player's spending on powers in a stage.</summary>
public sealed class PlayerCreditsStageUsage
{
    public int total;
    public List<PowerUsage> powersUsage = [];

    public sealed class PowerUsage
    {
        public string power = "";
        public int credits;
        public int count;
    }
}
