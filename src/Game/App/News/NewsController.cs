using Quellmarch.Engine;

namespace Quellmarch.App;

/// <summary>Marks the scene in which news from outside may be shown.</summary>
public sealed class NewsController : Component;
