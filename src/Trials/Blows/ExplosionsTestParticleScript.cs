using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>A piece that flies in an arc, slightly different each time, and fades out.</summary>
internal class ExplosionsTestParticleScript : Component
{
    [NameOf("sprite")]
    public string[] particleSpriteNames =
    [
        "army_tower_particles_01", "army_tower_particles_02", "army_tower_particles_03", "army_tower_particles_04", "army_tower_particles_05",
        "army_tower_particles_06", "army_tower_particles_07", "army_tower_particles_08", "army_tower_particles_09", "army_tower_particles_10",
    ];

    /// <summary>The flight time in seconds.</summary>
    public Range randomTimeRange = new(ParabolaBehaviour.BULLET_PARABOLA_DEFAULT_T1, ParabolaBehaviour.BULLET_PARABOLA_DEFAULT_T1);

    // How far from the intended positions the flight can begin and end.
    public float randomOrigin;
    public float randomDestination;

    public float fadeOutTo;

    private readonly AttackTarget nobody = new();
    private ParabolaBehaviour parabola = null!;

    public virtual void Fire(Vector3 origin, Vector3 destination)
    {
        parabola.t1 = randomTimeRange.Random();
        parabola.Fire(origin + randomOrigin * Rng.InUnitSphere(), destination + randomDestination * Rng.InUnitSphere(), nobody);
        var sprite = parabola.GetInChildren<Sprite>();
        if (sprite == null) return;
        sprite.SetSprite(particleSpriteNames[Rng.Range(0, particleSpriteNames.Length)]);
        Work.Cancel(sprite.Object);
        sprite.Alpha = 1;
        Tween.Alpha(sprite.Object, fadeOutTo, parabola.t1).Ease(Easing.QuadOut);
    }

    protected override void OnCreate() => parabola = Get<ParabolaBehaviour>()!;

    protected override void OnEnable() => parabola.EventDestinationReached.Add(HandleEventDestinationReached);

    protected override void OnDisable() => parabola.EventDestinationReached.Remove(HandleEventDestinationReached);

    private void HandleEventDestinationReached(ProjectileBaseScript arrived, TargetableBehaviour? target) => PoolManager.ReturnToPoolOrDestroy(Object);
}
