using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>One particle and its animation. Times are in seconds, angles in degrees; a time of 0 skips an animation.</summary>
public struct ProjectileParticleConfiguration
{
    public ProjectileParticleConfiguration() { }

    public Template? template;
    /// <summary>The clip's name. If there is no such clip, the sprite with this name is shown.</summary>
    [NameOf("clip")] public string? animationName;
    [NameOf("sprite")] public string? spriteName;

    public float fadeOutTime;
    public float fadeOutDelay;
    public Easing fadeOutTweenType;

    public bool rotateToDirection;
    public Layer.LayerName layerName;
    public Vector3 positionOffset;

    // The time in which it grows to cover an area.
    public float expandTime;
    public Easing expandTweenType;
    public float areaRange;

    public float minScale;
    public float maxScale;

    public float tintTime;
    public Color tintFrom;
    public Color tintTo;
    public float tintDelay;
    public Easing tintTweenType;

    public float scaleTime;
    public Vector3 scaleFrom;
    public Vector3 scaleTo;
    public float scaleDelay;
    public Easing scaleTweenType;

    public Interval randomRotation = new();

    public float rotateTime;
    public Interval rotateFrom = new();
    public Interval rotateTo = new();
    public float rotateDelay;
    public Easing rotateTweenType;

    public bool randomFlipX;
    public bool flipX;

    public Interval randomOffset = new();
    public Interval randomOffsetRotation = new();
    /// <summary>Ignored if x and y are 0.</summary>
    public Vector3 initialScale;

    public Interval yMovement = new();
    public float yMovementTime;
    public float yMovementDelay;
    public Easing yMovementTweenType;

    public bool randomAnimationStartTime;
}
