
namespace Quellmarch.Battlefield;

/// <summary>Shows a health bar above its object. The bar comes from the pool and is used while the object is enabled and alive.</summary>
public class HealthBarOwnerScript : Component, PlayerChangedObserver
{
    private const float OwnOrder = 5; // the player's own bars are in front

    private static readonly Color ownColor = new(0, 1, 0);
    private static readonly Color otherColor = new(1, 0.43529412f, 0);

    public Template? lifebarTemplate;

    /// <summary>Relative to the object's position.</summary>
    public Vector2 lifebarOffset;

    /// <summary>If content sets none, the one on the same object is used.</summary>
    public TargetableBehaviour? targetable;

    public bool releaseHealthBarOnDeath = true;
    public bool releaseHealthBarOnDisable = true;

    public HealthBarSize healthBarSize;
    public Vector3 smallSize = new(0.3f, 0.4f, 1);
    public Vector3 mediumSize = new(0.5f, 0.5f, 1);
    public Vector3 bigSize = new(0.75f, 0.75f, 1);
    public Vector3 hugeSize = new(1.3f, 1.3f, 1);

    private HealthBarVisibility? healthbarVisibility;

    /// <summary>Null if it has none at the moment.</summary>
    public HealthBarScript? HealthBar { get; private set; }

    /// <summary>Uses the health bar of this type of unit.</summary>
    public virtual void Configure(HealthBarConfiguration configuration)
    {
        ReleaseHealthBar();
        lifebarTemplate = configuration.template;
        lifebarOffset = configuration.offset.ToVector2();
        TakeHealthBar();
    }

    public virtual void OnPlayerChanged(string player)
    {
        if (HealthBar != null) ConfigureHealthBar();
    }

    protected override void OnCreate()
    {
        if (targetable == null) targetable = Get<TargetableBehaviour>();
    }

    protected override void OnEnable()
    {
        if (HealthBar == null) TakeHealthBar();
    }

    protected override void OnStart()
    {
        if (Health != null) Health.EventDeath.Add(OnDeath);
    }

    protected override void OnDisable()
    {
        if (releaseHealthBarOnDisable) ReleaseHealthBar();
    }

    protected override void OnDestroy()
    {
        if (Health != null) Health.EventDeath.Remove(OnDeath);
        ReleaseHealthBar();
    }

    protected override void OnLateFrame()
    {
        if (HealthBar == null || Exists(healthbarVisibility) && !healthbarVisibility.IsVisible) return;
        var bar = HealthBar.Object;
        var isEnabled = Health!.Enabled;
        if (bar.ActiveSelf != isEnabled) bar.SetActive(isEnabled);
        if (!isEnabled) return;
        if (bar.Layer != Object.Layer) bar.SetLayerRecursively(Object.Layer); // otherwise the bar would reveal a unit hidden by the fog
        bar.Transform.SetPosition2(Transform.Shown.ToVector2() + lifebarOffset);
    }

    private HealthBehaviour? Health => targetable == null || targetable.health == null ? null : targetable.health;

    private void OnDeath(HealthBehaviour dead)
    {
        if (releaseHealthBarOnDeath) ReleaseHealthBar();
    }

    private void TakeHealthBar()
    {
        if (lifebarTemplate == null || Health == null || !IsActiveAndEnabled) return;
        var bar = PoolManager.Spawn(lifebarTemplate);
        if (bar == null) return;
        HealthBar = bar.Get<HealthBarScript>();
        healthbarVisibility = bar.Get<HealthBarVisibility>();
        ConfigureHealthBar();
    }

    private void ConfigureHealthBar()
    {
        var player = UniqueGameObjects.GetMainPlayer();
        var isOwn = player == null || player.playerName == targetable!.playerName;
        HealthBar!.Configure(Health!, GetSize(), isOwn ? ownColor : otherColor, isOwn ? OwnOrder : 0);
        HealthBar.Object.SetLayerRecursively(Object.Layer);
    }

    private Vector3 GetSize() => healthBarSize switch
    {
        HealthBarSize.Small => smallSize,
        HealthBarSize.Big => bigSize,
        HealthBarSize.Huge => hugeSize,
        HealthBarSize.Default => Vector3.One,
        HealthBarSize.FromTarget => targetable!.unitSize switch
        {
            UnitSize.Small or UnitSize.Medium => smallSize,
            UnitSize.Huge => bigSize,
            _ => mediumSize,
        },
        _ => mediumSize,
    };

    private void ReleaseHealthBar()
    {
        if (HealthBar == null) return;
        HealthBar.Release();
        PoolManager.ReturnToPoolOrDestroy(HealthBar.Object);
        HealthBar = null;
        healthbarVisibility = null;
    }
}
