namespace Quellmarch.Meta;

/// <summary>The factor for damage taken on each difficulty. Without a list, the stage's own numbers apply.</summary>
public sealed class DifficultyConfiguration : IEquatable<DifficultyConfiguration>
{
    public double[]? damageResistanceMultiplierMainPlayer;
    public double[]? damageResistanceMultiplierEnemyPlayers;

    public bool Equals(DifficultyConfiguration? other) =>
        other != null
        && Same(damageResistanceMultiplierMainPlayer, other.damageResistanceMultiplierMainPlayer)
        && Same(damageResistanceMultiplierEnemyPlayers, other.damageResistanceMultiplierEnemyPlayers);

    public override bool Equals(object? other) => Equals(other as DifficultyConfiguration);

    public override int GetHashCode() => HashCode.Combine(Hash(damageResistanceMultiplierMainPlayer), Hash(damageResistanceMultiplierEnemyPlayers));

    private static bool Same(double[]? ours, double[]? theirs) => (ours ?? []).AsSpan().SequenceEqual(theirs ?? []);

    private static int Hash(double[]? list) => (list ?? []).Aggregate(0, HashCode.Combine);
}
