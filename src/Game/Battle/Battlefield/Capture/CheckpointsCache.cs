namespace Quellmarch.Battlefield;

/// <summary>The control points of a battle, stored on its world.</summary>
public class CheckpointsCache : ListCache<ControlPoint>;
