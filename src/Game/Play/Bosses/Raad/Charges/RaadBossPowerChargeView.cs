namespace Quellmarch.Bosses;

/// <summary>Shows how full a charge is.</summary>
public abstract class RaadBossPowerChargeView : Component
{
    public abstract void StartLoading();
    public abstract void StopLoading();

    /// <param name="amount">From 0 to 1.</param>
    public abstract void Fill(float amount);

    public abstract void SetHidden(bool hidden);
}
