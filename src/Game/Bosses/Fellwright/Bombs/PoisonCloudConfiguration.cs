using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>What hangs over the place where a bomb has burst.</summary>
public class PoisonCloudConfiguration
{
    /// <summary>None, no cloud.</summary>
    public Template? poisonCloudTemplate;

    /// <summary>Puffs.</summary>
    public int poisonCloudCount;

    /// <summary>Seconds.</summary>
    public float poisonCloudTime;

    /// <summary>How far from the middle the puffs lie.</summary>
    public Interval poisonCloudRangeInterval = new();

    /// <summary>Of each of the ten blows a second.</summary>
    public Damage poisonCloudDamage = new();
}
