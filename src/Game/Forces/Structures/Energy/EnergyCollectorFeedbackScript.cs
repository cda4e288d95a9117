using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Shows occasional sparkles while energy is collected.</summary>
public sealed class EnergyCollectorFeedbackScript : Component, Poolable
{
    /// <summary>The positions relative to the object; at least one.</summary>
    public List<Vector2> offsets = [];
    [NameOf("clip")] public List<string> animations = ["vozovadu_collection_effect1", "vozovadu_collection_effect2"];

    /// <summary>If set, the effect is only shown where the player can see it.</summary>
    [Authored] private TargetableBehaviour? targetable;

    private readonly Accumulator spawnEffectCooldown = new() { total = 2.1f };
    private EnergyCollector? collector;
    private HealthBehaviour? health;

    private bool IsWorking => (!Exists(collector) || collector.IsCollecting() && collector.IsEnabled()) && (health == null || health.IsAlive());

    public void OnPooled() => spawnEffectCooldown.Deplete();

    protected override void OnCreate()
    {
        collector = Get<EnergyCollector>();
        health = Get<HealthBehaviour>();
    }

    protected override void OnPhysicsStep()
    {
        if (targetable != null && !targetable.IsOnScreen) return;
        spawnEffectCooldown.Increase(Time.Delta);
        if (!spawnEffectCooldown.IsFull() || !IsWorking) return;
        spawnEffectCooldown.Reset();
        var particle = ParticleSystem.Instance.Spawn();
        if (particle == null) return;
        particle.Transform.Place(Transform.Position with { Z = 0 } + new Vector3(offsets[Rng.Range(0, offsets.Count)], 0));
        particle.layerScript!.SetLayer(Layer.LayerName.Bullets);
        particle.PlayAnimation(animations[Rng.Range(0, animations.Count)], randomStartTime: false);
    }
}
