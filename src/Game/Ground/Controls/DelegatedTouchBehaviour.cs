using Quellmarch.Engine.Drawing;

namespace Quellmarch.Controls;

/// <summary>Receives the touches of an area that belongs to a different object: a squad gets those of its members, for example.</summary>
public interface DelegatedTouch : IEngineObject
{
    bool ShouldEvaluateTouch();
    bool BeginTouch(KelvTouch touch);
    void EndTouch(KelvTouch touch);
    void EndTouchOutsideBounds(KelvTouch touch);
    void EndTouchCanceled(KelvTouch touch);
    bool SwallowTouches();
}

/// <summary>Refuses every touch. Subclasses accept the ones they want.</summary>
public class DelegatedTouchBehaviour : Component, DelegatedTouch
{
    public virtual bool ShouldEvaluateTouch() => true;
    public virtual bool BeginTouch(KelvTouch touch) => false;
    public virtual void EndTouch(KelvTouch touch) { }
    public virtual void EndTouchOutsideBounds(KelvTouch touch) { }
    public virtual void EndTouchCanceled(KelvTouch touch) { }
    public virtual bool SwallowTouches() => true;

    /// <summary>On the HUD: whether a press there is meant for it, and not for the battlefield behind it. Orders usually go through.</summary>
    public virtual bool IsMeant(KelvTouch touch) => touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID;
}

/// <summary>Tests whether a point of the world is on the object.</summary>
public interface TouchEvaluator : IEngineObject
{
    bool EvaluateTouch(Vector2 point);

    /// <summary>The camera through which the object is touched; null until it has started.</summary>
    Camera? TouchCamera { get; }
}
