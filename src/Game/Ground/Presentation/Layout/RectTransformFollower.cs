using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Presentation;

/// <summary>Keeps an element of the interface above something in the world.</summary>
public class RectTransformFollower : Component
{
    public RectTransform? targetTransform;
    public Transform? sourceTransform;
    public Camera? sourceCamera;

    /// <summary>On the screen.</summary>
    public Vector2 positionOffset;

    protected override void OnLateFrame()
    {
        if (targetTransform == null || sourceTransform == null || sourceCamera == null) return;
        targetTransform.Transform.SetPosition2(FindPlace(sourceCamera.WorldToScreen(sourceTransform.Shown.ToVector2())));
    }

    /// <summary>Both on the screen.</summary>
    protected virtual Vector2 FindPlace(Vector2 source) => source + positionOffset;
}
