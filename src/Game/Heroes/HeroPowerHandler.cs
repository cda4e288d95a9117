namespace Quellmarch.Heroes;

/// <summary>Who had a hero use a power, and waits for its end.</summary>
public interface HeroPowerHandler
{
    /// <summary>Once for each use.</summary>
    void OnHeroSpecialFinished();
}
