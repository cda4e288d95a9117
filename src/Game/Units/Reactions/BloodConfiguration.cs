using System.Numerics;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>One splash of blood.</summary>
public class BloodConfiguration
{
    /// <summary>From the unit's place; y is also how high above the ground.</summary>
    public Vector2 offset;
    public bool flip;
    [NameOf("clip")] public string animation = "";
}
