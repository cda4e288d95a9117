using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>A dark reactor. The stage lights it ray by ray, and can make it explode.</summary>
public class ArmyReactor : Component
{
    private const float RayDelay = 0.1f, PulseTime = 0.5f, LowAlpha = 0.2f;

    public Template rayTemplate = null!;
    public Template? armyStructureExplosionTemplate;
    public ProjectileParticleConfiguration particleConfiguration = new();
    public SpriteAnimator topAnimator = null!;
    [NameOf("clip")] public string idleAnimation = "army_reactor_top";

    /// <summary>Relative to the reactor.</summary>
    public List<Vector2> rayPositions = [new(34, 22), new(-31, 42), new(-3, 25), new(-31, 3), new(6, -7), new(23, 46), new(32, -17)];

    private readonly List<SceneObject> rayInstances = [];
    private FixedUnitVisionScript? fixedUnitVision;

    public void PlayInitialAnimation()
    {
        if (fixedUnitVision != null) fixedUnitVision.Enabled = true;
        topAnimator.Play(SpriteCache.Instance.GetAnimation(idleAnimation));
        for (var i = 0; i < rayInstances.Count; i++)
        {
            var ray = rayInstances[i];
            ray.SetActive(true);
            Work.Cancel(ray);
            Tween.Alpha(ray, 1, PulseTime).From(LowAlpha).Delay(i * RayDelay).PingPong();
        }
    }

    public void PlayDestroyAnimation()
    {
        foreach (var ray in rayInstances) ray.Destroy();
        rayInstances.Clear();
        Explode();
    }

    public void Explode()
    {
        StructureExplosionScript.Spawn(armyStructureExplosionTemplate, Transform.Position, UnitSize.Huge);
        if (particleConfiguration.template != null)
            ParticleSystem.Instance.Spawn(null, Transform.Position with { Z = 0 }, Vector3.UnitX, particleConfiguration, 1);
        Object.Destroy();
    }

    protected override void OnStart()
    {
        fixedUnitVision = Get<FixedUnitVisionScript>();
        foreach (var place in rayPositions)
        {
            var ray = rayTemplate.Instantiate(Object);
            ray.Transform.LocalPosition = new Vector3(place, -1);
            ray.SetActive(false);
            rayInstances.Add(ray);
        }
    }
}
