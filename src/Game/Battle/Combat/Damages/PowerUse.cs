using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>
/// One use of a power that drops something. It only takes a part of a battle's last opponent, because nobody should buy the end of a battle.
/// </summary>
public sealed class PowerUse
{
    private const float MostOfLastOpponent = 0.2f;

    private readonly Dictionary<HealthBehaviour, float> taken = [];

    /// <summary>How much of this hit the target feels.</summary>
    public float Limit(HealthBehaviour health, float amount)
    {
        if (!health.isLastOpponent) return amount;
        var before = taken.GetValueOrDefault(health);
        var most = health.GetTotalHealth() * (1 - health.leavesAt) * MostOfLastOpponent;
        amount = Math.Min(amount, most - before);
        taken[health] = before + amount;
        return amount;
    }
}
