namespace Quellmarch.App;

/// <summary>What a letter to us is about.</summary>
public enum ContactEmailTag
{
    Crash = 0,
    LostContent = 1,
    Bug = 2,
    Other = 3,
}
