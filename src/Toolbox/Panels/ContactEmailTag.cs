namespace Quellmarch.Toolbox;

/// <summary>The subject of a message to us.</summary>
public enum ContactEmailTag
{
    Crash = 0,
    LostContent = 1,
    Bug = 2,
    Other = 3,
}
