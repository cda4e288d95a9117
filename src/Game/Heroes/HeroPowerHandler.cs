namespace Quellmarch.Heroes;

/// <summary>Made a hero use a power, and waits until it is completed.</summary>
public interface HeroPowerHandler
{
    /// <summary>Called once for each use.</summary>
    void OnHeroSpecialFinished();
}
