using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Hud;
using Quellmarch.Structures;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

// The keys of this test.
internal sealed partial class RocketTowerTestSceneScript
{
    private const float MissileDamage = 200, BeforeRecall = 0.1f;

    public Template missileTemplate = null!;
    public Template? stunFxTemplate, modifierControllerTemplate;

    /// <summary>Seconds for the stun and for the other modifier.</summary>
    public float stunDuration = 2, duration = 1;
    public GenericModifierConfiguration genericModifierConfiguration = new() { speedMultiplier = 1.1f, damageMultiplier = 0.5f, stunCount = 1 };

    private void DeclareKeys()
    {
        Keys.Pressed(Key.R, "a missile flies at an enemy", FireAtEnemy);
        Keys.Pressed(Key.Alpha1, "an enemy comes", () => SpawnEnemy(enemyToSpawnIndex));
        Keys.Pressed(Key.Q, "everybody is stunned, and the hero called home", () => Work.Start(this, HeroStunTestRoutine(true)));
        Keys.Pressed(Key.W, "everybody is stunned", () => Work.Start(this, HeroStunTestRoutine(false)));
        Keys.Pressed(Key.B, "a minigun tower is built", Build);
        Keys.Pressed(Key.S, "everybody is faster, weaker and stunned for a moment", ModifyAll);
    }

    private static void Build()
    {
        SceneObject.FindFirst<TowersHolderBase>()?.Build(TowerType.MINIGUN);
    }

    private void FireAtEnemy()
    {
        var target = new AttackTarget();
        target.SetTarget(UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Find(static enemy => enemy.targetType == TargetType.Unit));
        if (target.HasTarget()) SpawnMissile(target);
    }

    private void SpawnMissile(AttackTarget target)
    {
        var missile = PoolManager.Spawn(missileTemplate);
        if (missile == null) return;
        missile.Get<MissileBehaviour>()!.Fire(Transform.Position, target);
        missile.Get<ProjectileDamageScript>()!.Configure(Object, new Damage { minDamage = MissileDamage, maxDamage = MissileDamage }, [Players.PLAYER_1], null);
    }

    private IEnumerator<Wait> HeroStunTestRoutine(bool recall)
    {
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetAllUnits())
            ModifierUtils.AddModifier<BaseStunModifier>(
                unit.Object, ModifierIdentifiers.TowerRocketClusterStun, stun => stun.Configure(stunFxTemplate, stunDuration));
        yield return Wait.Seconds(BeforeRecall);
        if (recall && SceneObject.FindFirst<HeroPortraitUIScript>() is { } portrait) portrait.OnRecallHero();
    }

    private void ModifyAll()
    {
        var all = new List<ModifiersBehaviour>();
        SceneObject.FindAll(all);
        foreach (var modifiers in all)
            ModifierUtils.AddModifier<GenericModifier>(
                modifiers, null, modifier => modifier.Configure(modifierControllerTemplate, duration, genericModifierConfiguration));
    }
}
