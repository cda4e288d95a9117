using Quellmarch.Meta;

namespace Quellmarch.Stages;

/// <summary>Runs on the map, and also counts what was earned since the last visit.</summary>
public sealed class AchievementLogicCollectCredits : AchievementLogic
{
    private readonly Currency currency = GameManager.GetInstance().GetCurrency();

    public override void Release() => currency.EventCreditsCollected.Remove(OnCollected);

    protected override void Configure()
    {
        var missing = currency.GetCreditsCollected() - achievement.Current;
        if (missing > 0) achievement.IncrementProgress(missing);
        currency.EventCreditsCollected.Add(OnCollected);
    }

    private void OnCollected(Currency currency, int amount)
    {
        if (!achievement.IsCompleted()) achievement.IncrementProgress(amount);
    }
}

/// <inheritdoc cref="AchievementLogicCollectCredits"/>
public sealed class AchievementLogicCollectTechpoints : AchievementLogic
{
    private readonly Currency currency = GameManager.GetInstance().GetCurrency();

    public override void Release() => currency.EventTechpointsCollected.Remove(OnCollected);

    protected override void Configure()
    {
        var missing = currency.GetTechpointsCollected() - achievement.Current;
        if (missing > 0) achievement.IncrementProgress(missing);
        currency.EventTechpointsCollected.Add(OnCollected);
    }

    private void OnCollected(Currency currency, int amount)
    {
        if (amount > 0 && !achievement.IsCompleted()) achievement.IncrementProgress(amount);
    }
}
