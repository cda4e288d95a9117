using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>The enemy spawners of a stage by name.</summary>
public class SpawnersManager : Component;
