using Quellmarch.Meta;

namespace Quellmarch.Battlefield;

/// <summary>Awards for what the player defeats.</summary>
public static class DefeatAwards
{
    extension(IAchievement award)
    {
        /// <summary>Counts a death, unless a script caused it: nobody gets credit for that.</summary>
        public void CountDeath(HealthBehaviour dead)
        {
            if (!dead.IsForcedKill) award.IncrementProgress(1);
        }
    }
}
