using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Shots from the pointer at random units, things to pick up, a sleeper to wake, and a unit to send around.</summary>
[Order(-500)] // runs before the units that read the settings
internal sealed class TemplateTeleportHeroScript : Component
{
    private const float Height = 5;

    public Template? missileGameObject, grenadeGameObject, bulletGameObject;
    public Damage missileDamage = new();
    public List<string> targetTeams = [];
    public Template pickupCommandPoint = null!, pickupEnergy = null!;
    public FellwrightGrimcrusherStoneActionScript stone = null!;
    public SceneObject alienBreeder = null!, marine = null!;

    /// <summary>Their turrets look around.</summary>
    public SceneObject[] towerShips = [];

    [NameOf("object")] private const string Zone = "CheckpointTest";

    private readonly AttackTarget attackTarget = new();

    private static Vector3 Muzzle => new(TrialField.Pointer, Height);

    protected override void OnCreate()
    {
        ModifiersPoolSingleton.Init();
        (PoolManager.defaultPoolCount, PoolManager.poolingEnabled) = (1, true);
        GameSettings.currentGameSettings.SetValue("army_marine.specialGranade.enabled", true);
        GameSettings.currentGameSettings.SetValue("mecha_shellstorm.toxicBarrel.enabled", true);
    }

    protected override void OnStart()
    {
        var grenades = marine.Get<ArmyMarineSpecialGranadeLauncherActionBehaviour>()!;
        grenades.SpecialEnabled = true;
        grenades.cooldown.total = 1;
        TrialAbilities.Enable<MechaShellstormToxicBarrelBehaviour>(3);
        foreach (var ship in towerShips) ship.Add<TowerShipScript>();

        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha3, "a missile flies at somebody", FireMissile);
        keys.Released(Key.Alpha4, "a grenade", FireGrenade);
        keys.Released(Key.Alpha5, "a bullet", FireBullet);
        keys.Released(Key.Alpha6, "a command point to pick up", () => TrialField.Bring(pickupCommandPoint, TrialField.Pointer));
        keys.Released(Key.Alpha7, "energy to pick up", () => TrialField.Bring(pickupEnergy, TrialField.Pointer));
        keys.Released(Key.Alpha8, "the boulder wakes", () => stone.WakeUp(Zone, 0));
        keys.Released(Key.Mouse1, "the insect goes there", SendBreeder);
    }

    /// <summary>A random unit of any player.</summary>
    private AttackTarget GetRandomTarget()
    {
        attackTarget.SetTarget(UniqueGameObjects.GetWorld()!.GetAllUnits().DFRandomItem());
        attackTarget.Update();
        return attackTarget;
    }

    private void FireMissile()
    {
        var missile = Load(missileGameObject);
        if (missile != null) missile.Get<MissileBehaviour>()!.Fire(Muzzle, GetRandomTarget());
    }

    private void FireGrenade()
    {
        var grenade = Load(grenadeGameObject);
        if (grenade == null) return;
        var target = GetRandomTarget();
        grenade.Get<ParabolaBehaviour>()!.Fire(Muzzle, target.GetTargetPosition(), target);
        grenade.Get<ProjectilePerformDamageScript>()?.targetGround = true;
    }

    private void FireBullet()
    {
        var bullet = Load(bulletGameObject);
        if (bullet == null) return;
        var target = GetRandomTarget();
        bullet.Get<BulletProjectileScript>()!.Fire(Muzzle, target.GetTargetPosition(), target, 0, 0);
    }

    /// <summary>Null if there is no template.</summary>
    private SceneObject? Load(Template? template)
    {
        var projectile = template == null ? null : PoolManager.Spawn(template);
        if (projectile != null) projectile.Get<ProjectileDamageScript>()!.Configure(Object, missileDamage, targetTeams, null);
        return projectile;
    }

    private void SendBreeder()
    {
        var order = alienBreeder.Get<ChangeRallyPointBehaviourBase>()!;
        order.Stop();
        order.ChangeRallyPoint(TrialField.Pointer, showFeedback: true);
    }
}
