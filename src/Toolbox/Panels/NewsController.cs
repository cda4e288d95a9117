namespace Quellmarch.App;

/// <summary>Marks the scene in which external news can appear.</summary>
public sealed class NewsController : Component;
