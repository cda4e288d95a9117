using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>Keeps its object at a corner, an edge or the center of a camera's view.</summary>
public sealed class CameraAnchor : Component
{
    public Camera? anchorCamera;
    public AnchorPoint anchorPoint = AnchorPoint.MiddleCenter;

    /// <summary>In units at zoom 1.</summary>
    public Vector2 offset;

    protected override void OnLateFrame()
    {
        if (anchorCamera == null) return;
        var view = anchorCamera.View;
        var share = new Vector2((int)anchorPoint % 3, (int)anchorPoint / 3) / 2;
        Transform.SetPosition2(new Vector2(view.X, view.Y) + view.Size * share + offset / anchorCamera.Zoom);
    }
}

/// <summary>Listed from the lower left, row by row.</summary>
public enum AnchorPoint
{
    LowerLeft,
    LowerCenter,
    LowerRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    UpperLeft,
    UpperCenter,
    UpperRight,
}
