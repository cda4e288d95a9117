using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

public enum DeadBodyState
{
    Active = 0,

    /// <summary>Reserved by a unit that is on its way there. The wreck doesn't disappear, and no one else can find it.</summary>
    Targeted = 1,
    Reviving = 2,
    Deactivated = 3,
}

/// <summary>
/// The wreck of a machine. Others charge it so that it explodes in the end, or turn it into a new machine. It must be in its place before
/// it is configured.
/// </summary>
public sealed class PeripheralDeadBodyScript : Component, Poolable, VisibleBoundsProvider
{
    private const float FadeOutTime = 0.25f;
    private const float GlowTime = 0.4f;
    private const float ReviveTime = 0.5f;

    public string playerName = Players.PLAYER_1;

    /// <summary>With a total of 0, the wreck stays forever.</summary>
    public readonly Accumulator timeToLive = new();
    public Easing fadeOutEase;
    public Sprite? sprite;

    /// <summary>Shines over the wreck while it becomes a machine again.</summary>
    public Sprite? spriteHeal;

    // Indexed by the unit's size. The last one is used for all larger sizes.
    [NameOf("sprite")] public List<string> unitSizeSpriteNames = [];
    [NameOf("sprite")] public List<string> unitSizeHealSpriteNames = [];

    public Vector3 healContactParticleOffset;
    public Vector3 healExplosionParticleOffset;
    public ProjectileParticleConfiguration healContactParticleConfiguration = new();
    public ProjectileParticleConfiguration healExplosionParticleConfiguration = new();

    /// <summary>Relative to the wreck.</summary>
    public Bounds visibleBounds;

    private readonly Action revive;

    private PeripheralsDeadBodiesManager? manager;
    private PeripheralChargeExplosionScript? chargeExplosionScript;
    private SceneObject? revivedObject; // only set until it gets up
    private UnitSize currentUnitSize;

    public PeripheralDeadBodyScript() => revive = FinishRevival;

    public DeadBodyState State { get; private set; }

    public bool IsCharged => chargeExplosionScript != null && chargeExplosionScript.IsCharged;

    public Bounds GetBounds() => visibleBounds;

    public int GetPlayer() => Players.GetPlayerNumber(playerName);

    public void Configure(UnitSize unitSize, float ttl)
    {
        if (ttl > 0) SetTimeToLive(ttl);
        currentUnitSize = unitSize;
        if (manager != null) manager.UpdateDeadBody(this);
        if (sprite == null) return;
        if (unitSizeSpriteNames.Count > 0) sprite.SetSprite(GetSprite(unitSizeSpriteNames));
        sprite.FlipX = Rng.Range(-1f, 1f) >= 0;
    }

    public void MarkTargeted() => State = DeadBodyState.Targeted;

    /// <summary>Called by the unit that reserved the wreck. A wreck that is already being revived, or is gone, doesn't change.</summary>
    public void ReleaseTarget()
    {
        if (State == DeadBodyState.Targeted) State = DeadBodyState.Active;
    }

    public void Charge()
    {
        if (chargeExplosionScript == null) return;
        chargeExplosionScript.Activate();
        if (timeToLive.total <= 0) SetTimeToLive(chargeExplosionScript.ChargeTimeTolive);
    }

    /// <summary>Creates a new machine from the wreck. It belongs to the owner of the source, and goes where the source goes.</summary>
    public void ReviveTo(SceneObject source, Template reviveToTemplate)
    {
        State = DeadBodyState.Reviving;
        revivedObject = PoolManager.Spawn(reviveToTemplate);
        if (revivedObject != null)
        {
            revivedObject.Transform.Place(Transform.Position);
            Utils.CopyBehaviour(source, revivedObject);
            revivedObject.SetActive(false);
        }
        ShowGlow();
        Show(healContactParticleConfiguration, healContactParticleOffset);
        Work.Call(this, ReviveTime, revive);
    }

    public void DestroyDeadBody()
    {
        if (State == DeadBodyState.Deactivated) return;
        State = DeadBodyState.Deactivated;
        if (IsCharged) chargeExplosionScript!.Explode();
        else if (sprite != null)
        {
            Tween.Alpha(sprite.Object, 0, FadeOutTime).Ease(fadeOutEase).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
            return;
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public void OnPooled()
    {
        State = DeadBodyState.Active;
        SetTimeToLive(0);
        if (sprite != null) sprite.Alpha = 1;
        // The wreck was removed before the new machine got up.
        if (revivedObject != null) PoolManager.ReturnToPoolOrDestroy(revivedObject);
        revivedObject = null;
    }

    protected override void OnCreate()
    {
        chargeExplosionScript = Get<PeripheralChargeExplosionScript>();
        var world = UniqueGameObjects.GetWorld();
        if (world != null) manager = world.Get<PeripheralsDeadBodiesManager>();
        var visible = GetInChildren<VisibleComponent>();
        if (visible != null) visible.Init(Object);
    }

    protected override void OnEnable()
    {
        if (spriteHeal != null) spriteHeal.Object.SetActive(false);
        if (manager != null) manager.RegisterDeadBody(this);
    }

    protected override void OnDisable()
    {
        if (manager != null) manager.UnregisterDeadBody(this);
    }

    protected override void OnPhysicsStep()
    {
        if (State != DeadBodyState.Active || timeToLive.total <= 0) return;
        timeToLive.Increase(Time.Delta);
        if (timeToLive.IsFull()) DestroyDeadBody();
    }

    private void SetTimeToLive(float seconds)
    {
        timeToLive.total = seconds;
        timeToLive.Deplete();
    }

    private SpriteHandle GetSprite(List<string> names) => SpriteCache.Instance.GetSprite(names[Math.Min((int)currentUnitSize, names.Count - 1)]);

    private void ShowGlow()
    {
        if (spriteHeal == null || unitSizeHealSpriteNames.Count == 0) return;
        spriteHeal.SetSprite(GetSprite(unitSizeHealSpriteNames));
        spriteHeal.FlipX = sprite != null && sprite.FlipX;
        spriteHeal.Object.SetActive(true);
        Tween.Alpha(spriteHeal.Object, 1, GlowTime).From(0);
    }

    private void FinishRevival()
    {
        Show(healExplosionParticleConfiguration, healExplosionParticleOffset);
        if (revivedObject != null) StandUp(revivedObject);
        revivedObject = null;
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void StandUp(SceneObject machine)
    {
        machine.SetActive(true);
        var charge = machine.Get<PeripheralChargeExplosionScript>();
        if (charge == null) return;
        if (chargeExplosionScript != null) charge.Configure(chargeExplosionScript);
        var remains = machine.Get<PeripheralSpawnOnDeathScript>();
        if (remains != null) remains.spawnEnabled = false; // a machine can only be revived once
    }

    private void Show(in ProjectileParticleConfiguration effect, Vector3 offset)
    {
        var particle = ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 } + offset, Vector3.Zero, effect, 1);
        if (particle != null) particle.Object.Layer = Object.Layer;
    }
}
