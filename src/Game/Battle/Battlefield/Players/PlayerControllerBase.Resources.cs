namespace Quellmarch.Battlefield;

// Command points, which squads use while they are on the battlefield, and energy, which is spent.
public partial class PlayerControllerBase
{
    public int totalCommandPoints = 3;

    /// <summary>The free command points. They aren't limited to the range from 0 to the total.</summary>
    public int currentCommandPoints = 3;

    /// <summary>If none is set, the one on the same object is used.</summary>
    public PlayerEnergyScript? energy;

    public Event<PlayerControllerBase, float> EventEnergyRewardCaptured { get; } = new();
    public Event<PlayerControllerBase, int> EventCommandPointRewardCaptured { get; } = new();

    public int GetTotalSlots() => totalCommandPoints;

    /// <summary>The command points in use.</summary>
    public int GetCurrentSlots() => totalCommandPoints - currentCommandPoints;

    public void ConsumeSlots(int points) => currentCommandPoints -= points;

    public void RestoreSlots(int points) => currentCommandPoints += points;

    public void AddCommandPoints(int points = 1)
    {
        totalCommandPoints += points;
        currentCommandPoints += points;
    }

    public void GiveCommandPointReward(int points)
    {
        AddCommandPoints(points);
        OnCommandPointReward(points);
    }

    public void OnCommandPointReward(int points) => EventCommandPointRewardCaptured.Raise(this, points);

    /// <summary>False if the player has no energy store at all.</summary>
    public virtual bool HasEnergy(float cost) => FindEnergy() is { Exists: true } store && cost <= store.GetCurrentEnergy();

    /// <summary>Also true if the player can't store energy.</summary>
    public bool IsEnergyFull() => FindEnergy() is var store && (store == null || store.IsFull());

    public void ConsumeEnergy(float cost, bool spent) => FindEnergy()!.Consume(cost, spent);

    public void CollectEnergy(float amount) => FindEnergy()!.Collect(amount);

    public void GiveEnergyReward(float amount)
    {
        FindEnergy()!.IncreaseCurrent(amount);
        OnEnergyReward(amount);
    }

    /// <summary>Shows the main player how much energy was gained or lost at a place.</summary>
    public virtual void SpawnEnergyReward(Vector2 position, int energy) { }

    public void OnEnergyReward(float amount) => EventEnergyRewardCaptured.Raise(this, amount);

    protected PlayerEnergyScript? FindEnergy()
    {
        if (energy == null) energy = Get<PlayerEnergyScript>();
        return energy;
    }
}
