using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Drops heavy bombs one after another, close together.</summary>
public class TitandoomLogicScript : Component, PowerLogicScript, IConfigurationReceiver, Poolable
{
    private const float Spread = 30;
    private const int MostTries = 10;

    /// <summary>Lets one bomb fall: a <see cref="SkyFallLogicScript"/>.</summary>
    public Template bombTemplate = null!;

    /// <summary>How far a place may lie beside the walkable ground, in mesh units.</summary>
    [NotAuthored] public float area = 75;

    [NotAuthored] public Damage bombDamage = new() { rangeType = RangeType.Area };
    [NotAuthored] public int bombCount = 10;

    /// <summary>The bombs hit his enemies.</summary>
    public int player;

    /// <summary>Off, it stays and can strike again.</summary>
    public bool returnToPoolOnCompleted = true;

    [NameOf("sound")] public string launchSoundName = "";

    private readonly Accumulator shootCooldown = new() { total = 0.1f }, cooldown = new() { total = 1 };
    private AudioHandlerSoundGroup launchSound = null!; // from its creation on
    private Vector2 basePosition;
    private bool shooting;

    public void SetDuration(float duration) { }

    public void Init(Vector2 position, PowerLogicObserver observer) => Fire(position);

    /// <summary>Ignored while bombs fall.</summary>
    public void Fire(Vector2 position)
    {
        if (shooting) return;
        (shooting, basePosition) = (true, position);
        Transform.Place(position.ToVector3());
        cooldown.Deplete();
        shootCooldown.Fill();
        launchSound.Play();
    }

    public void OnConfiguration(Configuration configuration)
    {
        cooldown.total = configuration.GetFloat("time");
        bombCount = configuration.GetInt("bombCount");
        area = configuration.GetFloat("area");
        shootCooldown.total = bombCount > 0 ? cooldown.total / bombCount : 0;
        if (configuration.GetConfiguration("bomb", null) is not { } bomb) return;
        bombDamage.minDamage = bomb.GetFloat("minDamage");
        bombDamage.maxDamage = bomb.GetFloat("maxDamage");
        bombDamage.areaDamageRange = bomb.GetFloat("range");
        bombDamage.damageType = bomb.GetEnum<DamageType>("damageType");
    }

    public void OnSpawned() { }

    public void OnPooled() => shooting = false;

    protected override void OnCreate() => launchSound = new AudioHandlerSoundGroup(launchSoundName);

    protected override void OnPhysicsStep()
    {
        if (!shooting) return;
        cooldown.Increase(Time.Delta);
        if (cooldown.IsFull())
        {
            shooting = false;
            if (returnToPoolOnCompleted) PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        shootCooldown.Increase(Time.Delta);
        if (bombCount <= 0 || !shootCooldown.IsFull()) return;
        shootCooldown.Reset();
        var bomb = PoolManager.Spawn(bombTemplate);
        if (bomb != null) bomb.Get<GenericBombLogicScript>()!.DropBomb(player, GetNextPlace(), bombDamage);
    }

    private Vector2 GetNextPlace()
    {
        for (var i = 0; i < MostTries; i++)
        {
            var candidate = basePosition + (Rng.InUnitCircle() * Spread).ApplyGamePerspective();
            if (NavMesh2dUtils.TryAdjustPositionToWorld(candidate, area, out var valid, NavMeshAreaMasks.Walkable)) return valid;
        }
        return basePosition;
    }
}
