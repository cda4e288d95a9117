using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>One splash of blood.</summary>
public sealed class BloodConfiguration
{
    /// <summary>Relative to the unit's position; y is also the height above the ground.</summary>
    public Vector2 offset;
    public bool flip;
    [NameOf("clip")] public string animation = "";
}
