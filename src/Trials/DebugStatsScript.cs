using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Counts the player's enemies once a second, and measures the playing time.</summary>
public sealed class DebugStatsScript : Component
{
    [NotAuthored] public int currentEnemies, currentPlayer2, currentPlayer3;

    /// <summary>In seconds.</summary>
    [NotAuthored] public float currentPlayTime;

    private readonly Accumulator refreshAliveCooldown = new() { total = 1 };

    public void RefreshData() => (currentEnemies, currentPlayer2, currentPlayer3, currentPlayTime) = (0, 0, 0, 0);

    protected override void OnLateFrame()
    {
        refreshAliveCooldown.Increase(Time.Delta);
        if (refreshAliveCooldown.IsFull())
        {
            currentEnemies = StatUtils.CountAliveUnits(Players.PLAYER_1);
            currentPlayer2 = StatUtils.CountAliveUnits(Players.PLAYER_2);
            currentPlayer3 = StatUtils.CountAliveUnits(Players.PLAYER_3);
            refreshAliveCooldown.Reset();
        }
        currentPlayTime += Time.Delta;
    }
}
