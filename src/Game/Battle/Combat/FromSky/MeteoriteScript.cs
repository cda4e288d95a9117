using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>A meteorite. It glows and blocks the way until it is broken; then the ground around it burns for a few seconds.</summary>
public partial class MeteoriteScript : Component, PowerInstance, Poolable
{
    private const string FireIdentifier = "MeteoriteFireDamage";
    private const float SecondsOfFading = 1.3f;
    private const float BelowFeet = -25; // the broken rock is drawn below units that walk over it

    /// <summary>These pulse over the rock and over the burning ground.</summary>
    public SceneObject overGlow = null!, overGlow2 = null!, overGlow3 = null!;
    public SceneObject floorGlow = null!, floorGlow2 = null!, floorGlow3 = null!;

    /// <summary>Fades while the rock cools.</summary>
    public SceneObject coolingGlow = null!;

    public Template decalTemplate = null!;
    [NameOf("clip")] public string breakDownClipName = "";
    public SpriteAnimator animator = null!;

    /// <summary>The players whose units are damaged by the fire.</summary>
    public List<string> targetPlayers = [];

    // For each burn; its range is that of the fire.
    [Setting("fireFloor?.modifierDuration")] public float modifierDuration = 3;
    [Setting("fireFloor?.totalDamage")] public float modifierTotalDamage = 100;
    [Setting("fireFloor?.damageType")] public DamageType modifierDamageType;
    [Setting("fireFloor?.range")] public float areaRange = 100;
    [Setting("fireFloor?.areaDurationMin")] public float areaDurationMin;
    [Setting("fireFloor?.areaDurationMax")] public float areaDurationMax;

    public Component? obstacle;
    public LayerBehaviour layerScript = null!;

    /// <summary>Shown on burning units.</summary>
    public Template? effectTemplate;

    /// <summary>The rock is there from the start of the scene.</summary>
    public bool isInFloor;

    [Setting("fireFloor?.movementSpaceType", Into = "MovementSpaceType")] private readonly AreaEffect areaEffect = new();
    private Action<BaseDamageModifier> burn = null!;
    private Action coolDown = null!, fade = null!, leave = null!;
    private SceneObject[] overGlows = [], floorGlows = [];
    private Clip breakDownAnimation = null!;
    private SceneObject? decal;
    private string ownName = "";

    [NotAuthored] public bool isBroken;

    public virtual void Init()
    {
        Work.Call(Object, 0.5f, coolDown);
        decal = PoolManager.Spawn(decalTemplate);
        if (decal != null)
        {
            decal.Transform.Place(Transform.Position);
            SetAlpha(decal, 1);
        }
        SetAlpha(animator.Object, 1);
        SetAlpha(coolingGlow, 1);
        foreach (var glow in overGlows) glow.SetActive(false);
        foreach (var glow in floorGlows) glow.SetActive(false);
    }

    public void RemoveFromBattle() => BreakDown();

    public virtual void CoolDown()
    {
        if (isBroken) return;
        Tween.Alpha(coolingGlow, 0, 1.5f).From(1);
        Pulse(overGlow, 0, 1.2f, 0);
        Pulse(overGlow2, 0, 1.6f, 0.2f);
        Pulse(overGlow3, 0, 1.81f, 0.5f);
    }

    public virtual void BreakDown()
    {
        if (isBroken) return;
        isBroken = true;
        animator.PlayFromFrame(breakDownAnimation, 0);
        foreach (var glow in overGlows) glow.SetActive(false);
        Work.Cancel(coolingGlow); // it may still be cooling
        SetAlpha(coolingGlow, 0);
        areaEffect.Init();
        (areaEffect.Active, areaEffect.Range, areaEffect.TargetPlayers) = (true, areaRange, targetPlayers);
        Work.Call(Object, Rng.Range(areaDurationMin, areaDurationMax), fade);
        layerScript.yAdjust = BelowFeet;
        for (var i = 0; i < floorGlows.Length; i++) Pulse(floorGlows[i], 0.1f, SecondsOfFading, 0.2f * (i + 1));
        if (obstacle != null) obstacle.Enabled = false;
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        isBroken = isInFloor = areaEffect.Active = false;
        Object.Name = ownName; // stories refer to the rock by its name
        if (decal != null) PoolManager.ReturnToPoolOrDestroy(decal);
        decal = null;
    }

    protected override void OnCreate()
    {
        ownName = Object.Name;
        (overGlows, floorGlows) = ([overGlow, overGlow2, overGlow3], [floorGlow, floorGlow2, floorGlow3]);
        (coolDown, fade, leave, burn) = (CoolDown, FadeFireArea, Leave, Burn);
        breakDownAnimation = SpriteCache.Instance.GetAnimation(breakDownClipName);
        areaEffect.Transform = Transform;
        areaEffect.Configure((_, target) => ModifierUtils.AddModifier(target.modifiers, FireIdentifier, burn));
    }

    protected override void OnStart()
    {
        if (isInFloor) Init();
    }

    protected override void OnPhysicsStep()
    {
        if (isBroken) areaEffect.Process(Time.Delta);
    }

    private void Burn(BaseDamageModifier modifier) => modifier.Configure(new BaseDamageModifierConfiguration
    {
        effectTemplate = effectTemplate,
        duration = modifierDuration,
        totalDamage = modifierTotalDamage,
        damageType = modifierDamageType,
        damageSource = Object,
    });

    /// <summary>Lets the fire burn until it is gone.</summary>
    private void FadeFireArea()
    {
        foreach (var glow in floorGlows)
        {
            Work.Cancel(glow);
            Tween.Alpha(glow, 0, SecondsOfFading);
        }
        if (decal != null) Tween.Alpha(decal, 0, SecondsOfFading);
        Tween.Alpha(animator.Object, 0, SecondsOfFading);
        Work.Call(Object, SecondsOfFading, leave);
    }

    private void Leave() => PoolManager.ReturnToPoolOrDestroy(Object);

    private static void Pulse(SceneObject glow, float from, float seconds, float delay)
    {
        glow.SetActive(true);
        SetAlpha(glow, 0);
        Tween.Alpha(glow, 1, seconds).From(from).Delay(delay).PingPong();
    }

    protected static void SetAlpha(SceneObject part, float alpha) => part.Get<Sprite>()!.Alpha = alpha;
}
