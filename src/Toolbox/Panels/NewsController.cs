namespace Quellmarch.Toolbox;

/// <summary>Marks the scene in which external news can appear.</summary>
public sealed class NewsController : Component;
