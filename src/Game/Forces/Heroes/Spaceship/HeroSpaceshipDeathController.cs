using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>The ship explodes in the air and falls. Its pilot is thrown out.</summary>
public sealed partial class HeroSpaceshipDeathController : HeroStructureAnimationDeathHandlerBehaviour
{
    public ParticleConfigurationAsset explosionParticleConfiguration = null!;

    /// <summary>At the height where the ship flies.</summary>
    public SceneObject modelObject = null!;

    /// <summary>Has a <see cref="HeroSpaceshipFlyingPilotMissilesAttack"/>.</summary>
    public Template deathFlyingPilotTemplate = null!;
    [NameOf("sound")] public string shipDeathSoundName = "";
    [Authored] private ShadowOwnerBehaviour? _shadowOwner;

    [Setting("special_flying_pilot_missiles")] private Configuration? flyingPilotConfiguration;
    private IAudiable shipDeathSound = new NullAudiable();

    private Vector3 InTheAir => Transform.Position.ToVector2().ToVector3() + new Vector3(0, modelObject.Transform.LocalPosition.Y, 0);

    public override void SpawnExplosion()
    {
        base.SpawnExplosion();
        if (IsVisible()) SpawnFlyingPilot();
    }

    public void SpawnStartingExplosion() => ParticleSystem.Instance.Spawn(Object, InTheAir, Vector3.UnitY, explosionParticleConfiguration);

    public void SpawnFlyingPilot()
    {
        var pilot = PoolManager.Spawn(deathFlyingPilotTemplate);
        if (pilot == null) return;
        pilot.Transform.Place(InTheAir);
        var missiles = pilot.GetInChildren<HeroSpaceshipFlyingPilotMissilesAttack>()!;
        missiles.Configure(flyingPilotConfiguration);
        missiles.Init();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        shipDeathSound = new AudioHandlerSoundGroup(shipDeathSoundName);
    }

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        base.HandleDeathEvent(dead);
        if (_shadowOwner != null) _shadowOwner.Hide();
        if (IsVisible()) SpawnStartingExplosion();
    }

    protected override void PlayDeathSound()
    {
        base.PlayDeathSound();
        shipDeathSound.Play(Transform);
    }
}
