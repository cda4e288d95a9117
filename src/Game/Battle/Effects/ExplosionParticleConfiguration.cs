using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>One piece of debris and its flight. Angles are in degrees, times in seconds.</summary>
public sealed class ExplosionParticleConfiguration
{
    public float particleTime;
    /// <summary>One of them is selected at random.</summary>
    [NameOf("sprite")] public string[] spriteNames = [];
    public AlphaTweenConfiguration alphaTween = new();
    public RotationTweenConfiguration rotateTween = new();
    /// <summary>The height of its flight path. Empty means a straight flight.</summary>
    public Interval height = new();
    public Interval startDistanceOffset = new();
    public Interval startDistanceAngle = new();
    public Interval distance = new();
    public Interval distanceAngle = new();
    /// <summary>Flies away from the center of the explosion.</summary>
    public bool isDirectional;
    public Layer.LayerName layer;
    public int yAdjust;
}
