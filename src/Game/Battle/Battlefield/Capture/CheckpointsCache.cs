namespace Quellmarch.Battlefield;

/// <summary>The control points of a battle, stored on its world.</summary>
public sealed class CheckpointsCache : ListCache<ControlPoint>;
