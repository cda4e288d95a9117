using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Makes an object something that can be searched for, aimed at and hit.</summary>
public class TargetableBehaviour : Component;
