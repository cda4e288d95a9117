using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>
/// Drops objects from orbit at its own position. At first, dummies fall. When they land, the real objects replace them and units
/// nearby are damaged. To use it, place it, change the necessary settings, and call <see cref="Init"/>.
/// </summary>
public partial class OrbitalObjectsLauncherController : Component, Poolable
{
    private const float SecondsOfUse = 1.2f;
    private const float FadeInSeconds = 0.05f;
    private const float InFront = -100;

    /// <summary>The objects that stay after the impact.</summary>
    public List<Template> realObjectsTemplate = [];

    /// <summary>The falling dummies: the child <see cref="optionalBaseObjectName"/> of each template.</summary>
    public List<Template> fakeObjecstTemplate = [];

    public List<Template> impactTemplates = [];
    [NotAuthored, Setting("impactAreaDamage?")] public Damage damage = new();
    public List<ProjectileParticleConfiguration> dashParticleConfigurations = [];
    [NotAuthored] public List<SceneObject> objectsLaunched = [];

    /// <summary>The start of the fall, relative to the point of impact.</summary>
    public Vector3 positionOffset;

    [NotAuthored] public Vector3 finalPosition;

    /// <summary>The attacker, and the players that can be damaged.</summary>
    public int player;
    public PlayerAllianceType damageAlliance = PlayerAllianceType.Enemy;

    [NameOf("sound")] public string fallSoundName = "";
    [NameOf("sound")] public string impactSoundName = "";
    [NameOf("sound")] public string armSoundName = "";

    /// <summary>In seconds.</summary>
    [PerUse] public float fallTime = 0.7f;
    public float fallAppearDelay;
    public Easing movementTweenType = Easing.CubicIn;

    /// <summary>The name of the real objects. Has to be set after <see cref="Init"/>.</summary>
    [NotAuthored] public string spawnedObjectName = "";

    public string optionalBaseObjectName = "BaseObject";

    /// <summary>If the magnitude is 0, the camera doesn't shake.</summary>
    public ShakeCameraParameters shakeCameraParameters;

    /// <summary>If false, the caller has to return it to the pool.</summary>
    [PerUse] public bool destroyOnComplete = true;

    [NotAuthored, PerUse] public Action<SceneObject>? onInstanceSpawnedCallback;

    private readonly List<Sprite> sprites = [];
    private readonly AudioHandlerSoundGroup fallSound = new(), impactSound = new(), armSound = new();
    private Action land = null!, finish = null!;
    private bool isFalling, isOver;

    public void Init()
    {
        fallSound.SetSoundName(fallSoundName);
        impactSound.SetSoundName(impactSoundName);
        armSound.SetSoundName(armSoundName);
        spawnedObjectName = "";
        isOver = false;
        foreach (var template in fakeObjecstTemplate) Drop(template);
        isFalling = objectsLaunched.Count > 0;
        finalPosition = Transform.Position;
        if (destroyOnComplete) Work.Call(Object, SecondsOfUse, finish);
        fallSound.Play(Transform);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => TakeFakesAway();

    protected override void OnCreate() => (land, finish) = (Land, Finish);

    private void Drop(Template template)
    {
        var fake = PoolManager.Spawn(template);
        if (fake == null) return;
        var body = fake.Child(optionalBaseObjectName);
        if (body == null)
        {
            Log.Error($"{template.Name} can't fall: it has no child \"{optionalBaseObjectName}\"", Object);
            PoolManager.ReturnToPoolOrDestroy(fake);
            return;
        }
        Put(fake);
        objectsLaunched.Add(fake);
        body.Transform.LocalPosition = positionOffset with { Z = InFront };
        FadeIn(body);
        Tween.MoveLocalX(body, 0, fallTime).Ease(movementTweenType);
        Tween.MoveLocalY(body, 0, fallTime).Ease(movementTweenType).OnComplete(land);
    }

    private void FadeIn(SceneObject body)
    {
        sprites.Clear();
        body.GetAllInChildren(sprites);
        foreach (var sprite in sprites)
        {
            sprite.Alpha = 0;
            Tween.Alpha(sprite.Object, 1, FadeInSeconds).Delay(fallAppearDelay);
        }
    }

    /// <summary>All objects land at the same time, so the first call handles them all.</summary>
    private void Land()
    {
        if (!isFalling) return;
        isFalling = false;
        ShowImpact();
        TakeFakesAway();
        foreach (var template in realObjectsTemplate) Bring(template);
        Strike();
        if (isOver) Finish();
    }

    private void ShowImpact()
    {
        impactSound.Play(Transform);
        armSound.Play(Transform);
        foreach (var template in impactTemplates)
            if (PoolManager.Spawn(template) is { } impact) Put(impact);
        foreach (var particle in dashParticleConfigurations)
            ParticleSystem.Instance.Spawn(Object, Transform.Position.ToVector2().ToVector3(), Vector3.UnitX, particle, 1);
        shakeCameraParameters.Shake(Transform.Position);
    }

    private void Bring(Template template)
    {
        var real = PoolManager.Spawn(template);
        if (real == null) return;
        finalPosition = Transform.Position;
        Put(real);
        real.Get<PowerInstance>()?.Init();
        if (spawnedObjectName.Length > 0) real.Name = spawnedObjectName;
        onInstanceSpawnedCallback?.Invoke(real);
    }

    private void Strike() => Utils.DoDamage(Object, Transform.Position.ToVector2().ToVector3(), new DamageParameter
    {
        damage = damage,
        targetPlayersFlags = PlayersManager.GetAlliancePlayers(player, damageAlliance),
    });

    private void Finish()
    {
        isOver = true;
        if (!isFalling) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void TakeFakesAway()
    {
        isFalling = false;
        foreach (var fake in objectsLaunched)
        {
            if (fake == null) continue;
            fake.GetInChildren<ParticleSpawnerBehaviour>()?.EndSpawn();
            PoolManager.ReturnToPoolOrDestroy(fake);
        }
        objectsLaunched.Clear();
    }

    private void Put(SceneObject o)
    {
        o.Transform.SetParent(Transform.Parent);
        o.Transform.Place(Transform.Position);
    }
}
