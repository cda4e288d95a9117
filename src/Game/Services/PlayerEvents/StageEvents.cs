namespace Quellmarch.Services;

public enum IngameEventType
{
    Started = 0,
    Victory = 1,
    Defeat = 2,
    Restart = 3,
    Quit = 4,
}

/// <summary>What all events of a stage tell about it.</summary>
public abstract class IngameEventBase : PlayerEvent
{
    /// <summary>The name of the difficulty, such as "Normal".</summary>
    public string difficulty = "";
    public string stageId = "";
    public string selectedHeroKey = "";
    public float playedTimeInSecs;
    /// <summary>How often the stage was entered.</summary>
    public int playedCount;
}

/// <summary>A stage began or ended.</summary>
public sealed class IngameEvent : IngameEventBase
{
    public IngameEventType eventType;
}

/// <summary>All that was spent on powers in a stage.</summary>
public sealed class CreditsConsumedEvent : IngameEventBase
{
    public int totalConsumedCredits;

    public override string ToString() => $"[CreditsConsumedEvent:{totalConsumedCredits}]";
}

/// <summary>What one power has cost in a stage.</summary>
public sealed class PowerConsumedEvent : IngameEventBase
{
    public string powerKey = "";
    public int consumedCredits;
    public int count;

    public override string ToString() => $"[PowerConsumedEvent:{powerKey},{consumedCredits}]";
}

/// <summary>What a stage has cost and brought.</summary>
public sealed class StageCreditsBalanceEvent : IngameEventBase
{
    public PlayerCreditsStageUsage? creditsStageUsage;
    public int creditsEarned;
}

/// <summary>What the player spent on powers in a stage.</summary>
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
