using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>One piece of debris and its flight. Angles are degrees, times seconds.</summary>
public class ExplosionParticleConfiguration
{
    public float particleTime;
    /// <summary>One of them is drawn by lot.</summary>
    [NameOf("sprite")] public string[] spriteNames = [];
    public AlphaTweenConfiguration alphaTween = new();
    public RotationTweenConfiguration rotateTween = new();
    /// <summary>How high it rises on its way; nothing for a straight flight.</summary>
    public Interval height = new();
    public Interval startDistanceOffset = new();
    public Interval startDistanceAngle = new();
    public Interval distance = new();
    public Interval distanceAngle = new();
    /// <summary>Flies on in the direction from the center to its start.</summary>
    public bool isDirectional;
    public Layer.LayerName layer;
    public int yAdjust;
}
