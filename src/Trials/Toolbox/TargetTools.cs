using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Squads;
using Quellmarch.Toolbox;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>The tools for targets, sight, shots and modifiers.</summary>
internal sealed class TargetTools : ToolShow
{
    private TargetableBehaviour soldier = null!, enemy = null!;

    protected override void SetUp()
    {
        soldier = Place("army/recruit", -30);
        enemy = Place("fellwright/vilerunner", 30);
        enemy.canAttack = soldier.canAttack = false;
        SetUpTargets();
        SetUpSight();
        SetUpModifiers();
        SetUpStats();
        SetUpShots();
    }

    private void SetUpTargets()
    {
        Tell(nameof(TargetSearcherComponentsValidator), () =>
        {
            var armored = new TargetSearcherComponentsValidator([typeof(HealthBehaviour), typeof(BleedBehaviour)]);
            return $"bleeds: soldier {armored.IsValidTarget(soldier)}, insect {armored.IsValidTarget(enemy)}";
        });
        Tell(nameof(TargetComparerByPlayerPriority), () =>
            $"equally marked: {new TargetComparerByPlayerPriority(UniqueGameObjects.GetMainPlayer()!).Compare(soldier, enemy) == 0}");
        Tell(nameof(TargetLists), () =>
        {
            List<TargetableBehaviour> both = [soldier, enemy];
            var place = soldier.Transform.Position.ToVector2();
            return $"flies: {Utils.FindWithFilter(both, static one => one.movementSpaceType == MovementSpaceType.Air).Count}, "
                + $"enemy within 40: {Utils.FindInRangeAndExecuteCallback(both, place, 0, 40, one => one == enemy)}, "
                + $"at all: {Utils.FindWithCallback(both, one => one == enemy)}";
        });
        Tell(nameof(TagsScript), () =>
        {
            var tagged = new SceneObject("Tagged", Object) { Tag = "Mark" };
            tagged.Add<TagsScript>();
            var found = new List<SceneObject>();
            TagsController.CollectObjects("Mark", found);
            return $"finds {found.Count}";
        });
        Tell(nameof(TargetEntityScript), () => $"touched: {(AddChild(Object, "Touch", 0).Add<TargetEntityScript>().GetTargetedUnit() == null ? "nobody" : "one")}");
        Tell(nameof(PlayerAlliancesDataAsset), static () =>
            $"{new PlayerAlliancesDataAsset { allianceConfigurations = [new PlayerAlliancesConfiguration()] }.GetAllianceConfigurations().Count} alliance");
        Tell(nameof(ArmySniperTargetMultipleScript), () =>
        {
            var sum = enemy.Object.Add<ArmySniperTargetMultipleScript>();
            for (var i = 0; i < 3; i++) sum.AddDamage(new DamageData { damage = 20 });
            return $"three shots: {sum.damage}";
        });
        Tell(nameof(MeleeBehaviour), () =>
        {
            var melee = AddChild(Object, "Fighter", 0);
            melee.SetActive(false);
            melee.Add<MeleeBehaviour>().blockPositions.Add(new MeleeBlockPosition(new Vector2(10, 0)));
            melee.SetActive(true);
            return $"places: {string.Join(", ", melee.Get<MeleeBehaviour>()!.blockPositions.Select(static place => place.localPosition.X))}";
        });
    }

    private void SetUpSight()
    {
        Tell(nameof(RangeProviderDelegate), () =>
        {
            var copy = AddChild(Object, "As far", 0);
            copy.SetActive(false);
            copy.Add<RangeProviderDelegate>().providerObject = soldier.Object;
            copy.SetActive(true);
            return $"as far as the soldier: {copy.Get<RangeProviderDelegate>()!.GetEffectiveRange():0}";
        });
        Tell(nameof(VisionImplementation), static () =>
        {
            var sight = new VisionImplementation(2).GetPlayerVision(0);
            sight.CreateVisionUnit(Vector2.Zero, 100);
            return $"90 away: {sight.InsideVision(new Vector2(90, 0))}, 110: {sight.InsideVision(new Vector2(110, 0))}";
        });
        Tell(nameof(FogOfWarTemporaryVisionScript), () =>
        {
            var lamp = AddChild(Object, "Lamp", 0).Add<FogOfWarTemporaryVisionScript>();
            lamp.timeToLive.total = 5;
            return $"40 away: {lamp.InsideVision(lamp.Transform.Position.ToVector2() + new Vector2(40, 0))}";
        });
        Tell(nameof(FixedVisibleBoundsProvider), () =>
            $"owner: {AddChild(Object, "Stone", 0).Add<FixedVisibleBoundsProvider>().GetPlayer()}");
    }

    private void SetUpModifiers()
    {
        Tell(nameof(ModifierResistanceIdentifiers), static () =>
        {
            var proof = new ModifierResistanceIdentifiers { _modifiers = ["Fire"] };
            return $"fire: {proof.Resists(new GenericModifier { Identifier = "Fire" })}, stun: {proof.Resists(new GenericModifier { Identifier = "Stun" })}";
        });
        Tell(nameof(ModifierResistanceBehaviour), () =>
            $"without a list: {AddChild(Object, "Open", 0).Add<ModifierResistanceBehaviour>().Resists(new GenericModifier())}");
        Tell(nameof(EffectConfigurationAsset), static () => $"holds a {new EffectConfigurationAsset().effectConfiguration.GetType().Name}");
        Tell(nameof(ArmyGunnerRayRateOfFireModifier), () =>
        {
            var slower = new ArmyGunnerRayRateOfFireModifier { RateOfFireMultiplier = 2 };
            var modifiers = soldier.Get<ModifiersBehaviour>()!;
            var guns = new List<RateOfFire>();
            soldier.Object.GetAll(guns);
            slower.OnAdded(modifiers);
            var during = guns.Count > 0 ? guns[0].RateOfFireMultiplier : 0;
            slower.OnRemoved(modifiers);
            return $"{during} times the pause";
        });
    }

    private void SetUpStats()
    {
        Tell(nameof(ResistanceStatMultiplier), () =>
        {
            var armor = soldier.Get<ArmorBehaviour>()!.armor;
            var more = new ResistanceStatMultiplier();
            more.Set(20);
            more.Add(soldier.Object);
            var during = armor.value;
            more.Remove(soldier.Object);
            return $"armor {during:0} instead of {armor.value:0}";
        });
        Tell(nameof(StunStatMultiplier), () =>
        {
            var stun = new StunStatMultiplier();
            stun.Set(1);
            stun.Add(enemy.Object);
            Work.Call(this, 2, () => stun.Remove(enemy.Object));
            return "the insect sleeps for 2 s";
        }, 6);
    }

    private void SetUpShots()
    {
        Stand<AreaEffectModelComposite>(static o =>
        {
            var all = o.Add<AreaEffectModelComposite>();
            all.models = [AddDecal(o, -15), AddDecal(o, 15)];
            o.Add<AreaEffectBehaviour>().effectModel = all;
        }, static o =>
        {
            var area = o.Get<AreaEffectBehaviour>()!;
            area.Duration = 1.5f;
            area.Init();
        });
        Stand<ParabolaRemoveOnHitBehaviour>(Assets.LoadTemplate("developer/toolbox/landing_shell")!, Fire, 3);
        Stand<DashProjectileSpawnParticleBehaviour>(Assets.LoadTemplate("developer/toolbox/landing_shell")!, Fire, 3);
        Stand<GenericFireBombScript>(Assets.LoadTemplate("developer/toolbox/fire_bomb")!, static bomb =>
        {
            bomb.Get<ProjectileDamageScript>()!.Configure(bomb, new Damage(), [Players.PLAYER_1], null);
            var place = bomb.Transform.Position with { Z = 0 };
            bomb.Get<GenericFireBombScript>()!.Fire(place - new Vector3(60, 0, 0), place);
        }, 6);
        Stand<BulletFadeOutScript>(static o =>
        {
            AddPicture(o, "casing");
            o.Add<BulletFadeOutScript>().fadeOutTime = 2.5f;
        });
        Stand<UnitTimeToLiveAnimatedBehaviour>("leaving_recruit", 8);
        Stand<RayTrackerConfiguratorTool>("laid_ray");
        Tell(nameof(HeroZudarudRangeAttackBehaviour), () =>
        {
            var hero = Place("heroes/zudarud", 90);
            var arm = AddChild(hero.Object, "Arm", 0);
            arm.SetActive(false);
            var shot = arm.Add<HeroZudarudRangeAttackBehaviour>();
            shot.rayLauncher = hero.GetInChildren<HeroZudArudLaserLauncherRangeAttackBehaviour>()!;
            arm.SetActive(true);
            return $"the pole opens: {shot.Fire() && shot.rayLauncher.launcherEnabled}";
        });
    }

    private static AreaEffectModel AddDecal(SceneObject o, float x)
    {
        var model = o.Add<AreaEffectModelDecal>();
        model.decal = AddChild(o, "Decal", x);
        AddPicture(model.decal, "debris_rock_0003");
        return model;
    }

    /// <summary>The shell flies to its mark.</summary>
    private static void Fire(SceneObject mark)
    {
        var place = mark.Transform.Position.ToVector2().ToVector3();
        var shell = mark.GetInChildren<ParabolaBehaviour>()!;
        shell.g = -350; // a low arc
        shell.Fire(place - new Vector3(60, 0, 0), place, new AttackTarget());
    }

    private TargetableBehaviour Place(string unit, float x)
    {
        var made = Assets.LoadTemplate(unit)!.Instantiate();
        made.Transform.Place(new Vector3(400 + x, 60, 0));
        return made.Get<TargetableBehaviour>()!;
    }
}
