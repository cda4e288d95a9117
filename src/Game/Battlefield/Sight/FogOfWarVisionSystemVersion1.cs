using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>One player's fog.</summary>
public class FogOfWarVisionSystemVersion1 : Component
{
    public int player;
}
