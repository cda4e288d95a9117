using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>The enemy spawners of a stage by name.</summary>
public class SpawnersManager : Component;
