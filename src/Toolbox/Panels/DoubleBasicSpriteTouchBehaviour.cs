using Quellmarch.Controls;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

/// <summary>Adds a box around the sprites that can be touched too, with its own priority.</summary>
public sealed class DoubleBasicSpriteTouchBehaviour : BasicSpriteTouchBehaviour
{
    /// <summary>The box, in local space.</summary>
    public Bounds boundsChild;
    public int touchPriorityChild;

    private BoundsTouchBehaviour? boundsTouchBehaviour;
    private float boundsMultiplier = 1;

    public bool ShouldAddExtraMobileExtraBounds() => true;

    /// <summary>Scales the box relative to its authored size.</summary>
    public void SetTouchBoundsSizeMultiplier(float multiplier)
    {
        if (boundsTouchBehaviour == null) return;
        boundsMultiplier = multiplier;
        boundsTouchBehaviour.bounds.Size = boundsChild.Size * multiplier;
    }

    public override void SetDelegate(DelegatedTouchBehaviour? receiver)
    {
        base.SetDelegate(receiver);
        if (boundsTouchBehaviour != null) boundsTouchBehaviour.delegatedTouchBehaviour = receiver;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (boundsTouchBehaviour == null) boundsTouchBehaviour = AddBox();
        if (boundsMultiplier != DebugSettings.UNITS_TOUCH_BOUNDS_MULTIPLIER) SetTouchBoundsSizeMultiplier(DebugSettings.UNITS_TOUCH_BOUNDS_MULTIPLIER);
    }

    private BoundsTouchBehaviour AddBox()
    {
        var box = Object.AddComponentIfNotExist<BoundsTouchBehaviour>();
        (box.delegatedTouchBehaviour, box.theCamera, box.cameraName) = (delegatedTouchBehaviour, theCamera, cameraName);
        (box.bounds, box.touchPriority) = (boundsChild, touchPriorityChild);
        return box;
    }
}
