namespace Quellmarch.Enemies;

/// <summary>Marks machines that float.</summary>
public sealed class PeripheralFloatingScript : Component;
