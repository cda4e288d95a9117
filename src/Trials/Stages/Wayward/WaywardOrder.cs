namespace Quellmarch.Developer;

/// <summary>What somebody does first who ignores the story.</summary>
public enum WaywardOrder { Nearest, Farthest }
