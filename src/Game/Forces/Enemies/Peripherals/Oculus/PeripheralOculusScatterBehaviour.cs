using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>An oculus that is hit darts away.</summary>
public sealed class PeripheralOculusScatterBehaviour : FleeBehaviour;
