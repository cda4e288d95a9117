using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// What one hears and feels when something heavy moves: a sound, dust, a shake of the view. It happens when a figure tells of it in one of its
/// moves, or when content calls it.
/// </summary>
public sealed class FigureMoment : Component
{
    public ExoSkeletonAnimator? figure;

    /// <summary>The event of the figure's moves.</summary>
    public string eventName = "";

    [NameOf("sound")] public string soundName = "";
    public ParticleConfigurationAsset? particleAsset;

    /// <summary>Of the particle, from the object.</summary>
    public Vector2 offset;

    public ShakeCameraParameters shakeParameters;

    private AudioHandlerSoundGroup sound = null!; // from its creation on

    public void Happen()
    {
        sound.Play(Transform);
        var place = Transform.Position.ToVector2() + offset;
        if (particleAsset != null) ParticleSystem.Instance.Spawn(Object, place.ToVector3(), Vector3.UnitX, particleAsset);
        shakeParameters.Shake(Transform.Position);
    }

    protected override void OnCreate()
    {
        sound = new AudioHandlerSoundGroup(soundName);
        if (figure != null) figure.animationEvent.Add(OnAnimationEvent);
    }

    private void OnAnimationEvent(string text)
    {
        if (text == eventName) Happen();
    }
}
