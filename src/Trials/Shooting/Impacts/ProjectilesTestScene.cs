using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Fires at the pointer, with effects that are combined for each shot.</summary>
internal sealed class ProjectilesTestScene : BaseTestSceneScript
{
    private const float Reach = 20, LaunchHeight = 50;

    // The modifier's values.
    public float duration = 1;
    public GenericModifierConfiguration genericModifierConfiguration;
    public Template modifierControllerTemplate = null!;
    public TargetsFilter modifierEffectTargetsFilter;

    public Template projectileTemplate = null!;
    [NameOf("player")] public List<string> targetTeams = [];
    public Damage damage = new();
    public Damage singleDamage = new();
    public Vector3 startPosition = new(0, 0, LaunchHeight);

    // How far the point that a missile passes is from the direct path.
    public Range randomRange = new(0, 50);
    public Range randomHeight = new(0, 50);
    public Range randomAngle = new(0, 360);

    /// <summary>Where that point is along the direct path.</summary>
    public float missileMiddleFactor = 0.5f;

    private readonly AttackTarget attackTarget = new();
    private readonly List<TargetableBehaviour> targets = [];

    /// <summary>Aims at the unit at this place, or at the ground.</summary>
    public void UpdateAttackTarget(Vector2 place)
    {
        targets.Clear();
        SceneObject.FindAll(targets);
        attackTarget.SetTarget(targets.Find(target => target.IsAlive() && Utils.IsInRange(place, target.GetPosition(), Reach)));
        if (!attackTarget.HasTarget()) attackTarget.SetTargetPosition(place.ToVector3());
    }

    /// <summary>Null if the scene is already ending.</summary>
    public SceneObject? Fire()
    {
        var shot = PoolManager.Spawn(projectileTemplate);
        if (shot == null) return null;
        var aim = attackTarget.GetTargetPosition();
        switch (shot.Get<ProjectileBaseScript>())
        {
            case MissileBehaviour missile: missile.Fire(startPosition, attackTarget); break;
            case ParabolaBehaviour arc: arc.Fire(startPosition, aim, attackTarget); break;
            case BulletProjectileScript bullet: bullet.Fire(startPosition, aim, attackTarget, 0, 0); break;
            case BaseRayScript ray: ray.Fire(startPosition, aim, attackTarget); break;
        }
        return shot;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PoolManager.poolingEnabled = false; // so that no shot keeps the effects of an earlier one
    }

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "all soldiers change for a while", ChangeSoldiers);
        Keys.Released(Key.Alpha3, "a shot that hurts", () => FireAtPointer(Fire, Hurt(damage)));
        Keys.Released(Key.Alpha4, "a shot that changes those around", () => FireAtPointer(Fire, Change()));
        Keys.Released(Key.Alpha5, "a shot that changes, and hurts twice", () => FireAtPointer(Fire, ChangeAndHurt()));
        Keys.Released(Key.Alpha6, "the same on a detour", () => FireAtPointer(FireOnDetour, ChangeAndHurt()));
        Keys.Released(Key.Alpha7, "shots begin at the pointer", () => startPosition = new Vector3(TrialField.Pointer, LaunchHeight));
    }

    private void FireAtPointer(Func<SceneObject?> fire, ProjectileEffect effect)
    {
        UpdateAttackTarget(TrialField.Pointer);
        var shot = fire();
        if (shot != null) shot.AddComponentIfNotExist<ProjectileEffectOnDestinationReachedScript>().SetEffect(effect);
    }

    private SceneObject? FireOnDetour()
    {
        var shot = PoolManager.Spawn(projectileTemplate);
        var missile = shot == null ? null : shot.Get<MissileBehaviour>();
        if (missile == null) return shot;
        var middle = Vector3.Lerp(startPosition, attackTarget.GetTargetPosition(), missileMiddleFactor);
        middle += new Vector3(Utils.RandomizePositionInCircle(randomRange, randomAngle), randomHeight.Random());
        missile.Fire(startPosition, middle, attackTarget, Vector3.Zero);
        return shot;
    }

    private void ChangeSoldiers()
    {
        foreach (var soldier in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0))
            ModifierUtils.AddModifier<GenericModifier>(soldier.Object, Configure);
    }

    private void Configure(GenericModifier modifier) => modifier.Configure(modifierControllerTemplate, duration, genericModifierConfiguration);

    private ProjectileDamageEffect Hurt(Damage blow) => new ProjectileDamageEffect().Configure(targetTeams, blow, Object);

    private ProjectileModifierEffect Change()
    {
        var modifier = ModifiersPoolSingleton.Spawn<GenericModifier>();
        Configure(modifier);
        return new ProjectileModifierEffect().Configure(targetTeams, modifier, modifierEffectTargetsFilter);
    }

    private ProjectileCompositeEffect ChangeAndHurt() => new ProjectileCompositeEffect().Configure([Change(), Hurt(damage), Hurt(singleDamage)]);
}
