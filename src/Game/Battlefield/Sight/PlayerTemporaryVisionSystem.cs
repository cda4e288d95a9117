using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Keeps the place where a unit fell in sight for a while.</summary>
public class PlayerTemporaryVisionSystem : Component;
