using Quellmarch.Foundation;

namespace Quellmarch.Structures;

/// <summary>The control points of a battle, on its world.</summary>
public class CheckpointsCache : ListCache<CheckpointScript>;
