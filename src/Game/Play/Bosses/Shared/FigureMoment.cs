using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The sound, dust and shaking when something heavy moves. It is triggered by an event in a figure's movement, or by content.</summary>
public sealed class FigureMoment : Component
{
    public ExoSkeletonAnimator? figure;

    /// <summary>The name of the event in the figure's movements.</summary>
    public string eventName = "";

    [NameOf("sound")] public string soundName = "";
    public ParticleConfigurationAsset? particleAsset;

    /// <summary>The particle's position relative to the object.</summary>
    public Vector2 offset;

    public ShakeCameraParameters shakeParameters;

    private AudioHandlerSoundGroup sound = null!;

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
