namespace Quellmarch.Engine.Interface;

/// <summary>Shows everything below its object only inside the object's rectangle, and lets the pointer reach it only there.</summary>
public sealed class Mask : Component;
