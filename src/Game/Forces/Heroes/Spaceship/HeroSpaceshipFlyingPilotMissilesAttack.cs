using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>An upgrade for the pilot's last moments: a salvo of missiles while he falls.</summary>
public sealed class HeroSpaceshipFlyingPilotMissilesAttack : Component, Poolable
{
    private const float Height = 55;

    public TargetableBehaviour targetable = null!;

    /// <summary>Where each missile rises first, relative to the pilot.</summary>
    public Vector3[] offsets = [];
    [Authored] private Template _missileTemplate = null!;
    [Authored] private ParticleConfigurationAsset? _fireEffectParticleAsset;
    [Authored] private float _delayBetweenMissiles = 0.1f;

    private HeroSpaceshipSalvo salvo = null!;
    private bool powerEnabled;
    private bool fires;

    public void Configure(Configuration? configuration)
    {
        if (configuration == null) return;
        salvo.Configure(configuration);
        powerEnabled = configuration.GetBool("powerEnabled", false);
    }

    public void Init()
    {
        if (!powerEnabled) return;
        salvo.Start();
        fires = true;
    }

    public void OnPooled() => fires = powerEnabled = false;

    protected override void OnCreate()
    {
        salvo = new HeroSpaceshipSalvo(_missileTemplate, _fireEffectParticleAsset, _delayBetweenMissiles);
        salvo.Init(Transform, targetable);
    }

    protected override void OnPhysicsStep()
    {
        if (!fires || !salvo.Wait(Time.Delta)) return;
        var here = Transform.Position.ToVector2();
        var height = Transform.LocalPosition.Y + Height;
        var start = new Vector3(here.X, here.Y - height, height);
        var rise = offsets.Length == 0 ? Vector3.Zero : offsets[salvo.CurrentMissile % offsets.Length];
        salvo.Fire(start, start + rise, Vector3.One, Object, null, nobody: here.ToVector3());
        fires = !salvo.IsOver;
    }
}
