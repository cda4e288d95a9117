namespace Quellmarch.Structures;

/// <summary>Marks a control point during the capture, for the structure of the future owner.</summary>
public class CheckpointPreStructureScript : Component
{
    /// <summary>Relative to the control point.</summary>
    public Vector3 constructionOffset;

    public virtual void StartCapture() { }

    public virtual void StopCapture() { }
}
