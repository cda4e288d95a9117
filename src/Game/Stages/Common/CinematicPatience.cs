using Quellmarch.Engine;

namespace Quellmarch.Stages;

/// <summary>Lets a film wait for something, but not for ever: the player can do nothing meanwhile.</summary>
public static class CinematicPatience
{
    /// <summary>Game seconds.</summary>
    public const float Longest = 20;

    public static Wait Until(Func<bool> condition, float atMost = Longest)
    {
        var end = Time.Now + atMost;
        return Wait.Until(() => Time.Now >= end || condition());
    }
}
