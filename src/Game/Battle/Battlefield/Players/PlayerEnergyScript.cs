using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>
/// The energy that a player can spend. Collectors fill it up to the capacity provided by structures; rewards can exceed that. Players
/// who have no capacity yet, or lose all of it, keep their energy and can still gain some. In that case,
/// <see cref="totalEnergyWithoutStock"/> is the size of a full bar.
/// </summary>
public sealed class PlayerEnergyScript : Component
{
    /// <summary>Its total is the capacity.</summary>
    public readonly Accumulator energy = new() { total = 150 };

    /// <summary>The size of a full bar without any capacity; 0 while there is some.</summary>
    [NotAuthored] public float totalEnergyWithoutStock;

    public Event<PlayerEnergyScript, float> EventEnergySpent { get; } = new();
    public Event<PlayerEnergyScript, float> EventEnergyCollected { get; } = new();

    private bool IsWithoutStock => energy.total == 0;

    public float GetCurrentEnergy() => energy.current;
    public float GetTotalEnergy() => energy.total;
    public void SetCurrentEnergy(float value) => energy.current = value;
    public void SetTotalEnergy(float value) => energy.total = value;
    public bool IsFull() => energy.IsFull();
    public void Deplete() => energy.Deplete();

    /// <summary>How full the bar is, from 0 to 1.</summary>
    public float GetPercentage()
    {
        if (energy.current == 0) return 0;
        return IsWithoutStock && totalEnergyWithoutStock > 0 ? energy.current / totalEnergyWithoutStock : energy.GetAlpha();
    }

    public void Fill() => energy.current = IsWithoutStock ? totalEnergyWithoutStock : energy.total;

    /// <summary>Removes energy, even if there isn't enough. No event is raised for energy that is lost and not spent.</summary>
    public void Consume(float amount, bool spent)
    {
        energy.current -= amount;
        if (spent) EventEnergySpent.Raise(this, amount);
    }

    public void Collect(float amount)
    {
        Regenerate(amount);
        EventEnergyCollected.Raise(this, amount);
    }

    /// <summary>Adds energy up to the capacity. An existing surplus isn't removed.</summary>
    public void Regenerate(float amount)
    {
        if (IsWithoutStock) IncreaseCurrent(amount);
        else if (!IsFull()) energy.Increase(amount);
    }

    /// <summary>Adds energy, even beyond the capacity.</summary>
    public void IncreaseCurrent(float amount)
    {
        energy.current += amount;
        if (IsWithoutStock) totalEnergyWithoutStock = Math.Max(totalEnergyWithoutStock, energy.current);
    }

    public void DecreaseCurrent(float amount) => energy.current -= amount;

    public void IncreaseTotal(float amount)
    {
        energy.total += amount;
        totalEnergyWithoutStock = 0;
    }

    public void DecreaseTotal(float amount)
    {
        var before = energy.total;
        energy.total -= amount;
        if (energy.total == 0) totalEnergyWithoutStock = Math.Max(energy.current, before);
    }

    public void Configure(Configuration configuration)
    {
        energy.total = configuration.GetFloat("startTotalEnergy");
        energy.current = configuration.GetFloat("startEnergy") + configuration.GetFloat("startExtraEnergy", 0);
        totalEnergyWithoutStock = energy.total == 0 ? energy.current : 0;
    }
}
