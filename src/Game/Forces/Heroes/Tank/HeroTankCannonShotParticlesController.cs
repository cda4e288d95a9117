using Quellmarch.Combat;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>Fire and smoke at the cannon's muzzle, wherever it points. Their positions are for a gun that points down.</summary>
public sealed class HeroTankCannonShotParticlesController : Component
{
    /// <summary>The last one must be the longest.</summary>
    public NamedAnimationPlayer[] cannonParticles = [];
    public RotationTrackingBehaviour rotationTracking = null!;
    public Transform gun = null!;
    public float rangeMultiplier = Utils.RANGE_MULTIPLIER;

    private TurningPart[] cannonParticleOffsets = [];

    public void PlayShot()
    {
        Object.SetActive(true);
        UpdateCannonParticlesPosition();
        foreach (var particle in cannonParticles) particle.PlayAnimation();
    }

    public void UpdateCannonParticlesPosition()
    {
        var angle = rotationTracking.GetTruncatedCurrentAngle(rotationTracking.currentAngle);
        for (var i = 0; i < cannonParticles.Length; i++)
        {
            cannonParticleOffsets[i].Turn(angle, gun.LocalPosition.Z, depthFromPlace: false);
            cannonParticles[i].Transform.LocalAngle = angle;
        }
    }

    public bool IsPlayingAnimation() => cannonParticles.Length > 0 && cannonParticles[^1].IsPlaying();

    protected override void OnCreate()
    {
        cannonParticleOffsets = [.. cannonParticles.Select(particle => new TurningPart(particle.Transform, rangeMultiplier))];
        Object.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        if (!IsPlayingAnimation()) Object.SetActive(false);
    }
}
