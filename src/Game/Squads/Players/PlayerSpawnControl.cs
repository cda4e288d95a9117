using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>Keeps a player from having more units than a battle bears.</summary>
public interface PlayerSpawnControl
{
    /// <summary>Asked by those who bring units without being told to.</summary>
    bool CanSpawnUnit();

    /// <summary>The player's budget.</summary>
    float MaxPerformanceCost { get; set; }

    bool SpawnDisabled { get; set; }
}

/// <summary>Counts what each unit costs in performance, mostly 1.</summary>
public class PlayerSpawnControlImpl(PlayerController player, float maxPerformanceCost) : PlayerSpawnControl
{
    private const float UsualMaximum = 50;

    static PlayerSpawnControlImpl() =>
        GameLoop.OnReset(static () => (MaxPerformanceCostPerPlayer, DebugControlPauseEditorOnMaxReached) = (UsualMaximum, false));

    /// <summary>For developers: it is said when somebody has to stay away because there are too many. Once for each time it is switched on.</summary>
    public static bool DebugControlPauseEditorOnMaxReached { get; set; }

    /// <summary>No budget goes beyond.</summary>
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
