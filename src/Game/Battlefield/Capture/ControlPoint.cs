using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Battlefield;

/// <summary>A place that players take from each other.</summary>
public abstract class ControlPoint : Component
{
    /// <summary>The owner's name; empty without one.</summary>
    [NameOf("player")] public string currentPlayer = "";
}
