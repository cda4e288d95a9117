namespace Quellmarch.Stages;

/// <summary>Limits how long a film can wait for something, because the player can't do anything during that time.</summary>
public static class CinematicPatience
{
    /// <summary>Seconds of game time.</summary>
    public const float Longest = 20;

    public static Wait Until(Func<bool> condition, float atMost = Longest)
    {
        var end = Time.Now + atMost;
        return Wait.Until(() => Time.Now >= end || condition());
    }
}
