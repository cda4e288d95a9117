namespace Quellmarch.Bosses;

/// <summary>A point where the ground can burst when the boss hits it.</summary>
public class FellwrightStompArea : Component;
