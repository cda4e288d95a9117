using Quellmarch.Combat;

namespace Quellmarch.Structures;

/// <summary>The data that a cluster rocket passes from stage to stage, and finally to its bombs.</summary>
public sealed class ClusterLoad
{
    public int bombCount = 7;

    /// <summary>The damage of each bomb.</summary>
    public readonly Damage damage = new();

    /// <summary>In seconds.</summary>
    public float stunDuration;
    public float stunRange;

    public SceneObject? damageSource;
    public List<string> targetTeams = [];

    public void CopyFrom(ClusterLoad other)
    {
        (bombCount, stunDuration, stunRange, damageSource, targetTeams) =
            (other.bombCount, other.stunDuration, other.stunRange, other.damageSource, other.targetTeams);
        damage.SetDamage(other.damage);
    }
}
