namespace Quellmarch.Meta;

/// <summary>When the player can be asked for a rating.</summary>
public sealed class RatingConfiguration
{
    public int minStage;
    public float minTimeAfterLaunchInMinutes;
    public float minTimeAfterPostponeInMinutes;
}
