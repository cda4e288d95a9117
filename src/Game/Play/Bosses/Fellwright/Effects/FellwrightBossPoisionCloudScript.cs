using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The cloud that hangs where a bomb has burst. It poisons units inside it.</summary>
[Requires(typeof(ProjectileDamageScript))]
[Requires(typeof(RateDamageScript))]
public class FellwrightBossPoisionCloudScript : Component, Poolable
{
    [NameOf("clip")] private const string SmokeClip = "fellwright_boss_bomb_smoke";
    private const float LatestFade = 0.1f;

    /// <summary>The fades of each puff. The last one removes it, and waits until the cloud's time is over.</summary>
    public List<AlphaTweenConfiguration> alphaTweenConfigurations = [];

    public bool randomFlipX = true;

    private readonly List<Vector2> cloudPositions = [];
    private readonly Accumulator accumulator = new();
    private ProjectileDamageScript projectileDamageScript = null!;
    private RateDamageScript rateDamageScript = null!;
    private EffectsController? effectsController;
    private World? world;

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => accumulator.total = 0;

    /// <param name="time">Seconds; 0 for no limit.</param>
    public virtual void Init(Vector2 position, int cloudCount, float time, Interval range)
    {
        accumulator.total = time;
        accumulator.Reset();
        Transform.Place(position.ToVector3());
        if (world == null || effectsController == null) return;
        cloudPositions.Clear();
        world.GenerateRandomValidPoints(position, range, cloudCount, cloudPositions);
        foreach (var place in cloudPositions)
            if (!Puff(place, time)) return;
    }

    public virtual void ConfigureDamage(SceneObject? damageSource, Damage damage, List<string> targetTeams, DamageModifierBehaviour? damageModifier)
    {
        projectileDamageScript.Configure(damageSource, damage, targetTeams, damageModifier);
        rateDamageScript.EnableDamage(Transform.Position);
    }

    protected override void OnCreate()
    {
        projectileDamageScript = Get<ProjectileDamageScript>()!;
        rateDamageScript = Get<RateDamageScript>()!;
        world = UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
    }

    protected override void OnPhysicsStep()
    {
        if (accumulator.total <= 0) return;
        accumulator.Increase(Time.Delta);
        if (!accumulator.IsFull()) return;
        accumulator.total = 0;
        rateDamageScript.DisableDamage();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private bool Puff(Vector2 place, float time)
    {
        var puff = effectsController!.CreateGenericParticle();
        if (puff == null) return false;
        puff.Transform.Place(place.ToVector3());
        puff.layerScript!.SetLayer(Layer.LayerName.Entities);
        puff.PlayAnimation(SmokeClip, true);
        puff.sprite!.FlipX = randomFlipX && Rng.Value > 0.5f;
        if (alphaTweenConfigurations.Count == 0) return true;
        alphaTweenConfigurations[^1].fadeDelay = time + Rng.Range(0, LatestFade);
        puff.TimeToLive = effectsController.ConfigureAlphaTweens(puff, 1, alphaTweenConfigurations);
        return true;
    }
}
