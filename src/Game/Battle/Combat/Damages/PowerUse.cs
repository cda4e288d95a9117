using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>
/// One use of a power that drops something. It only takes a part of a building that is a goal, and less of a battle's last opponent, because
/// nobody should buy a victory.
/// </summary>
public sealed class PowerUse
{
    private const float MostOfGoal = 0.5f, MostOfLastOpponent = 0.2f;

    private readonly Dictionary<HealthBehaviour, float> taken = [];

    /// <summary>How much of this hit may reach the target.</summary>
    public float Limit(HealthBehaviour health, float amount)
    {
        if (!health.isLastOpponent && !health.isGoal) return amount;
        var before = taken.GetValueOrDefault(health);
        var most = health.GetTotalHealth() * (1 - health.leavesAt) * (health.isLastOpponent ? MostOfLastOpponent : MostOfGoal);
        most /= Math.Max(1, health.GetDifficultyFactor()); // the hit is multiplied by it later
        amount = Math.Min(amount, most - before);
        taken[health] = before + amount;
        return amount;
    }
}
