namespace Quellmarch.Enemies;

/// <summary>Marks machines that float.</summary>
public class PeripheralFloatingScript : Component;
