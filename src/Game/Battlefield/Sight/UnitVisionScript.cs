using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Lets a player see around its object while it is enabled.</summary>
public class UnitVisionScript : Component;
