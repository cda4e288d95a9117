using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// A drone in flight. It doesn't look for targets: the timeline of its template controls its path, and calls methods here to shoot at the
/// ground below, to come out of the light and to go back into it. The object itself moves along the ground, and its visible part is raised.
/// </summary>
public class HeroShatraDroneScript : Component
{
    public Template projectileTemplate = null!;

    // The point on the ground that it aims at, and its muzzles.
    public Transform shootReference = null!, shootReference2 = null!;
    public Transform shootOrigin1 = null!, shootOrigin2 = null!;

    [NameOf("player")] public List<string> targetTeams = [Players.PLAYER_1];

    /// <summary>Its trail.</summary>
    public ParticleSpawnerBehaviour? particleSpawner;

    /// <summary>The light that it comes out of.</summary>
    public SceneObject pinkOver = null!;
    public float fadePinkTime = 0.6f;

    [NameOf("sound")] public string travelSoundName = "";

    private readonly Damage projectileDamage = new();
    private readonly AttackTarget attackTarget = new();
    private IAudiable travelSound = null!;

    public void ConfigureSettings(Configuration droneConfig) => ConfigurationUtils.ConfigureDamage(droneConfig, projectileDamage, null);

    public void Shoot() => Shoot(shootOrigin1, shootReference);

    public void ShootAlter() => Shoot(shootOrigin2, shootReference2);

    public void FadeOutPink() => FadePink(1, 0);

    public void FadeInPink() => FadePink(0, 1);

    public void TurnOffParticles() => SetTrail(false);

    public void TurnOnParticles() => SetTrail(true);

    public new void Destroy() => PoolManager.ReturnToPoolOrDestroy(Transform.Parent!.Object);

    protected override void OnCreate() => travelSound = new AudioHandlerSoundGroup(travelSoundName);

    protected virtual void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination) { }

    protected virtual void ConfigureProjectileDamage(SceneObject projectile)
    {
        var payload = projectile.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, projectileDamage, targetTeams, null);
        payload.targetGround = true;
    }

    private void Shoot(Transform muzzle, Transform aim)
    {
        var ground = Transform.Position.Y;
        attackTarget.SetTargetPosition(aim.Position with { Z = 0 });
        CreateProjectileAndFire(new Vector3(muzzle.Position.X, ground, muzzle.Position.Y - ground), attackTarget);
    }

    private void CreateProjectileAndFire(Vector3 origin, AttackTarget attackTarget)
    {
        var shot = PoolManager.Spawn(projectileTemplate);
        if (shot == null) return;
        ConfigureProjectileDamage(shot);
        var destination = attackTarget.GetTargetPosition();
        shot.Get<BulletProjectileScript>()!.Fire(origin, destination, attackTarget, 0, 0);
        OnProjectileFired(shot, origin, destination);
    }

    private void FadePink(float from, float to)
    {
        travelSound.Play(Transform);
        Tween.Alpha(pinkOver, to, fadePinkTime).From(from);
    }

    private void SetTrail(bool on)
    {
        if (particleSpawner != null) particleSpawner.Enabled = on;
    }
}
