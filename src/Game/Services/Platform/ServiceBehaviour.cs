using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>Does nothing by itself: services run their routines on it.</summary>
public sealed class ServiceBehaviour : Component;
