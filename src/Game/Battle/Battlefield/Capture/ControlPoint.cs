using Quellmarch.Engine.Content;

namespace Quellmarch.Battlefield;

/// <summary>A place that players capture from each other.</summary>
public abstract class ControlPoint : Component
{
    /// <summary>The owner's name; empty if there is none.</summary>
    [NameOf("player")] public string currentPlayer = "";
}
