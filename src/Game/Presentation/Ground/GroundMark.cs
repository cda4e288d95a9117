using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Something flat that is painted on the ground where its object lies: "crater", "pond", "vent" and the like.</summary>
public sealed class GroundMark : Component
{
    public string kind = "";
    public float size = 1;
}
