namespace Quellmarch.Heroes;

/// <summary>Whatever made a hero use a power, and waits until the power is completed.</summary>
public interface HeroPowerHandler
{
    /// <summary>Called once for each use.</summary>
    void OnHeroSpecialFinished();
}
