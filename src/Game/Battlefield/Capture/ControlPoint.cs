using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>A place that players take from each other.</summary>
public abstract class ControlPoint : Component
{
    /// <summary>The owner's name; empty without one.</summary>
    public string currentPlayer = "";
}
