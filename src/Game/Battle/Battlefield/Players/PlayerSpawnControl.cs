namespace Quellmarch.Battlefield;

/// <summary>Keeps a player from having more units than a battle can handle.</summary>
public interface PlayerSpawnControl
{
    /// <summary>For code that creates units automatically.</summary>
    bool CanSpawnUnit();

    /// <summary>The player's limit.</summary>
    float MaxPerformanceCost { get; set; }

    bool SpawnDisabled { get; set; }
}

/// <summary>Adds up the performance costs of the units, which are usually 1 each.</summary>
public sealed class PlayerSpawnControlImpl(PlayerController player, float maxPerformanceCost) : PlayerSpawnControl
{
    private const float UsualMaximum = 50;

    static PlayerSpawnControlImpl() =>
        GameLoop.OnReset(static () => (MaxPerformanceCostPerPlayer, DebugControlPauseEditorOnMaxReached) = (UsualMaximum, false));

    /// <summary>
    /// For developers: reports when a unit can't appear because there are too many. It reports only once each time this is enabled.
    /// </summary>
    public static bool DebugControlPauseEditorOnMaxReached { get; set; }

    /// <summary>The maximum for each player's limit.</summary>
    public static float MaxPerformanceCostPerPlayer { get; set; } = UsualMaximum;

    public float MaxPerformanceCost { get; set; } = maxPerformanceCost;
    public bool SpawnDisabled { get; set; }

    public bool CanSpawnUnit()
    {
        if (SpawnDisabled) return false;
        var cost = player.GetPlayerPerformanceCost();
        if (!IsAtMaximum(cost)) return true;
        if (DebugControlPauseEditorOnMaxReached) Log.Warning($"No more units for a player who has {cost:0} already");
        DebugControlPauseEditorOnMaxReached = false;
        return false;
    }

    public bool IsAtMaximum(float cost) => cost >= Math.Min(MaxPerformanceCostPerPlayer, MaxPerformanceCost);
}
