namespace Quellmarch.Services;

/// <summary>Does nothing itself; services use it to run their routines.</summary>
public sealed class ServiceBehaviour : Component;
