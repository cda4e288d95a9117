using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Heroes;

/// <summary>Dust, fire and light at the frames of his clips that have events.</summary>
public sealed class HeroDuzevuAnimationParticlesScript : Component
{
    public SpriteAnimator animator = null!;
    public HeroDuzevuAnimationParticleConfiguration[] animationParticles = [];

    protected override void OnCreate() => animator.FrameEvent.Add(OnFrameEvent);

    protected override void OnDestroy() => animator.FrameEvent.Remove(OnFrameEvent);

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        foreach (var particles in animationParticles)
        {
            if (particles.animationName != clip.Name) continue;
            if (particles.events.Count == 0 || particles.events.Contains(clip.Frames[frame].EventInfo)) Show(particles);
        }
    }

    private void Show(HeroDuzevuAnimationParticleConfiguration particles)
    {
        var isMirrored = animator.Sprite!.FlipX;
        var place = Transform.Position.ToVector2().ToVector3() + particles.offset * new Vector3(isMirrored ? -1 : 1, 1, 1);
        Spawn(particles.particle, place, isMirrored);
        foreach (var more in particles.extraParticles) Spawn(more, place, isMirrored);
        if (particles.multipleParticlesSpawner != null) particles.multipleParticlesSpawner.StartSpawn();
    }

    private void Spawn(ParticleConfigurationAsset asset, Vector3 place, bool isMirrored)
    {
        var particle = ParticleSystem.Instance.Spawn(Object, place, Vector3.Zero, asset);
        if (particle != null) particle.sprite!.FlipX = isMirrored;
    }
}
