namespace Quellmarch.Presentation;

/// <summary>Something flat that is painted on the ground at its object's position, such as "crater", "pond" or "vent".</summary>
public sealed class GroundMark : Component
{
    public string kind = "";
    public float size = 1;
}
