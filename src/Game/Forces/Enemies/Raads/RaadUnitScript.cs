using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>A unit of the Raad.</summary>
public sealed class RaadUnitScript : EnemyUnitScript { }
