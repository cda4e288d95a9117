using Quellmarch.Combat;

namespace Quellmarch.Bosses;

/// <summary>The cloud that hangs over the place where a bomb has burst.</summary>
public sealed class PoisonCloudConfiguration
{
    /// <summary>Null for no cloud.</summary>
    public Template? poisonCloudTemplate;

    /// <summary>The number of puffs.</summary>
    public int poisonCloudCount;

    /// <summary>Seconds.</summary>
    public float poisonCloudTime;

    /// <summary>How far the puffs are from the center.</summary>
    public Interval poisonCloudRangeInterval = new();

    /// <summary>The damage of each hit. There are ten hits a second.</summary>
    public Damage poisonCloudDamage = new();
}
