using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>One of the Raad.</summary>
public class RaadUnitScript : EnemyUnitScript { }
