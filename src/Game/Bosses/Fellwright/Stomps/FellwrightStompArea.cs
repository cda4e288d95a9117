using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>A place where the ground may burst when the boss beats it.</summary>
public class FellwrightStompArea : Component;
