using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Controls;

/// <summary>What a touch area reports to somebody else, a squad for one of its members for example.</summary>
public interface DelegatedTouch : IEngineObject
{
    bool ShouldEvaluateTouch();
    bool BeginTouch(KelvTouch touch);
    void EndTouch(KelvTouch touch);
    void EndTouchOutsideBounds(KelvTouch touch);
    void EndTouchCanceled(KelvTouch touch);
    bool SwallowTouches();
}

/// <summary>Refuses every touch, for subclasses to be choosier.</summary>
public class DelegatedTouchBehaviour : Component, DelegatedTouch
{
    public virtual bool ShouldEvaluateTouch() => true;
    public virtual bool BeginTouch(KelvTouch touch) => false;
    public virtual void EndTouch(KelvTouch touch) { }
    public virtual void EndTouchOutsideBounds(KelvTouch touch) { }
    public virtual void EndTouchCanceled(KelvTouch touch) { }
    public virtual bool SwallowTouches() => true;
}

/// <summary>Knows whether a point of the world lies on it.</summary>
public interface TouchEvaluator : IEngineObject
{
    bool EvaluateTouch(Vector2 point);

    /// <summary>Through which it is touched. Null until it has started.</summary>
    Camera? TouchCamera { get; }
}
