using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>Marks a control point while its structure's owner-to-be takes it.</summary>
public class CheckpointPreStructureScript : Component
{
    /// <summary>From the point.</summary>
    public Vector3 constructionOffset;

    public virtual void StartCapture() { }

    public virtual void StopCapture() { }
}
