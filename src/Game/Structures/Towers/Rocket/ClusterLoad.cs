using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>What a cluster rocket hands on from stage to stage, down to its bombs.</summary>
public class ClusterLoad
{
    public int bombCount = 7;

    /// <summary>Of each bomb.</summary>
    public readonly Damage damage = new();

    /// <summary>Seconds.</summary>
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
