using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>Counts whole units of energy. The fraction is kept for the next time.</summary>
public abstract class AchievementEnergyLogic : AchievementIngameLogic
{
    private float carry;

    protected static PlayerEnergyScript Energy => UniqueGameObjects.GetMainPlayer()!.Get<PlayerEnergyScript>()!;

    protected void Count(float amount)
    {
        if (achievement.IsCompleted()) return;
        carry += amount;
        var whole = (int)MathF.Floor(carry);
        carry -= whole;
        achievement.IncrementProgress(whole);
    }
}

public sealed class AchievementLogicExtractVozowatts : AchievementEnergyLogic
{
    protected override void Configure() => Energy.EventEnergyCollected.Add((_, amount) =>
    {
        if (!TriggerLogic.InCinematicMode) Count(amount);
    });
}

public sealed class AchievementLogicSpendVozowatts : AchievementEnergyLogic
{
    protected override void Configure() => Energy.EventEnergySpent.Add((_, amount) => Count(amount));
}
