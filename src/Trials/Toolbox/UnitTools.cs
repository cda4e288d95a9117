using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Toolbox;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>The tools for units: how they come, what they do, and how they go.</summary>
internal sealed class UnitTools : ToolShow
{
    private const string Rock = "debris_rock_0003", Recruit = "army/recruit", Waves =
        "<waves><wave><interval>9</interval><path_index>0</path_index><spawn><creep>fellwright/vilerunner</creep><max>2</max><fixed_sub_path>0</fixed_sub_path></spawn></wave></waves>";

    private static readonly Template piece = Template.Build("Piece", static o =>
    {
        AddPicture(o, Rock);
        o.Add<FadeAndDestroySpriteScript>().alphaTime = 2.5f;
    });

    protected override void SetUp()
    {
        SetUpArrivals();
        SetUpLife();
        SetUpSteps();
        SetUpEnds();
        SetUpAnswers();
    }

    private void SetUpArrivals()
    {
        Stand<GameObjectSpawnerBehaviour>(static o => o.Add<GameObjectSpawnerBehaviour>().gameObjectTemplate = piece);
        Stand<GameObjectSpawnerNewScript>(static o =>
        {
            var spawner = o.Add<GameObjectSpawnerNewScript>();
            (spawner.gameObjectTemplate, spawner.offset) = (piece, new Vector2(20, 5));
        });
        Stand<GameObjectSpawnerRootBehaviour>(static o => o.Add<GameObjectSpawnerRootBehaviour>().gameObjectTemplate = Template.Build("At its own place", static root =>
        {
            AddPicture(root, Rock);
            root.Add<FadeAndDestroySpriteScript>().alphaTime = 2.5f;
            root.Transform.Position = new Vector3(400, 250, 0);
        }));
        Stand<GameObjectInstantiator>(static o =>
        {
            var maker = o.Add<GameObjectInstantiator>();
            (maker.parent, maker.template) = (AddChild(o, "Place", 10).Transform, piece);
        }, static o => o.Get<GameObjectInstantiator>()!.Instantiate());
        Stand<BaseFakeObjectSpawner>(static o =>
        {
            AddFigure(o, "army_marine_death");
            var arrival = o.Add<BaseFakeObjectSpawner>();
            (arrival.template, arrival.ClipName) = (piece, "army_marine_death");
        });
        Unit<PlayerUnitBase>(Recruit, static unit => unit.Player = 0);
        AddChild(Object, "PatrolZone", 660, 80).Add<EnemiesPatrolZoneBehaviour>().range = 20;
        Stand<EnemySpawnerBehaviour>(static o => o.Add<EnemySpawnerBehaviour>().spawnerName = UniqueGameObjects.CREEP_SPAWNER_ID, static o =>
        {
            o.Get<EnemySpawnerBehaviour>()!.SpawnEnemy();
            foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)) enemy.canAttack = false;
        }, 0, "sends the insect below");
    }

    private void SetUpLife()
    {
        Unit<FlyingUnitRelocateInsideScreen>("fellwright/fellwing", static _ => { });
        Stand<ForcedBleedBehaviour>("bleeding_creature");
        Unit<MovingEnemiesPatrolZoneBehaviour>(Recruit, static zone => zone.objectToFollow = zone.Object);
        Unit<MovementAnimationBySpeed>("heroes/gunslinger", static steps => (steps.movementClipNames, steps.minSpeeds) = (["army_marine_walk"], [0]));
        Unit<SpecializationDisableActionScript>(Recruit, static script =>
        {
            script.disableableAction = script.Get<IdleBehaviour>()!;
            (script.disableCooldown.total, script.disableDurationCooldown.total) = (1, 1);
        });
        Unit<ParallelActionsBehaviour>(Recruit, static _ => { });
        Unit<PowerTowerParallelActionsBehaviour>(Recruit, static _ => { });
        Unit<RaroziraChangeRallyPointBehaviour>(Recruit, static order =>
            order.ChangeRallyPoint(order.Transform.Position.ToVector2() + new Vector2(30, 0), 0, showFeedback: false));
    }

    private void SetUpSteps()
    {
        Stand<NavMovementNavMeshImplementation>(static o =>
        {
            AddWalker(o, -35);
            AddWalker(o, 35);
        }, static o =>
        {
            var walkers = new List<NavMovementNavMeshImplementation>();
            o.GetAllInChildren(walkers);
            foreach (var walker in walkers) // each to the other's place, so that they have to make way
                walker.SetDestination(walker.Transform.Position.ToVector2() - new Vector2(2 * walker.Transform.LocalPosition.X, 0));
        }, 5);
        Stand<IdleMultipleAnimationBehaviour>(static o =>
        {
            var idle = o.Add<IdleMultipleAnimationBehaviour>();
            (idle.idleUpClipName, idle.idleDownClipName) = ("army_marine_basic_reload_up", "army_marine_basic_reload_down");
            idle.movementAnimationDelegate = AddSteps<MovementMultipleAnimationDelegate>(o);
        }, static o => Turn(o, static turned => turned.Get<IdleMultipleAnimationBehaviour>()!.PlayIdleAnimation()), 4);
        Stand<RaadBossMovementMultipleAnimationDelegate>(
            static o => AddSteps<RaadBossMovementMultipleAnimationDelegate>(o), static o => Turn(o, static _ => { }), 4);
        Tell(nameof(GameSettingsOverrideScript), () =>
        {
            var unit = AddChild(Object, "Unit", 0);
            unit.SetActive(false);
            var speed = unit.Add<MovementBehaviour>();
            var change = unit.Add<GameSettingsOverrideScript>();
            (change.configurationKey, change.gameSettingsConfiguration) = ("fellwright_vilerunner", unit.Add<GameSettingsConfigurationScript>());
            unit.SetActive(true);
            return $"as fast as a vilerunner: {speed.speed}";
        });
    }

    private void SetUpEnds()
    {
        Unit<ExplodeWhenDeadBehaviour>(Recruit, static end =>
        {
            (end.explodeSpriteName, end.explosionTemplate, end.sprite) = ("army_marine_idle_0001", piece, end.GetInChildren<Sprite>());
            Work.Call(end, 1.5f, static dying => dying.Get<HealthBehaviour>()!.Kill(), end);
        });
    }

    private void SetUpAnswers()
    {
        Tell($"{nameof(WorldExtensionMethods)}, {nameof(PlayerExtensionMethods)}", static () =>
        {
            var (enemies, soldiers) = (new List<HealthBehaviour>(), new List<HealthBehaviour>());
            UniqueGameObjects.GetWorld()!.CollectUnits(Players.PLAYER_1, enemies);
            UniqueGameObjects.GetMainPlayer()!.CollectUnits(soldiers);
            return $"{enemies.Count} insects, {soldiers.Count} soldiers";
        }, 1);
        Tell(nameof(SquadLessons), static () =>
        {
            var squad = GenericLogic.SpawnSquad(new Vector2(560, 60), SquadType.ARMY_SNIPER, doTeleportAnim: false)!;
            squad.SetSquadTouch(false);
            var during = squad.IsSelectable();
            squad.SetSquadTouch(true);
            squad.SetShown(false); // there is no room left
            return $"can be clicked: {during}, later: {squad.IsSelectable()}";
        });
        Tell(nameof(TowersLevelUp), () =>
        {
            var levels = UniqueGameObjects.GetMainPlayer()!.Object.AddComponentIfNotExist<TowersLevelUp>();
            levels.LevelUpTowerGlobal(consumeEnergy: false);
            levels.SpawnLevelUpText(new Vector2(662, 44));
            return $"level {levels.Level}, the next one costs {levels.GetLevelUpTowerGlobalCost()}";
        }, 3);
        Tell(nameof(UnitTemplateProviderDelegateAsset), static () =>
        {
            var providers = new UnitTemplateProviderDelegateAsset { providers = [new UnitTemplateProviderFromResourcesAsset()] };
            return $"finds {providers.GetUnitTemplate("EnemyFellwrightVilerunner")!.Name}";
        });
        Tell(nameof(LevelConfigurationBehaviour), () =>
        {
            var stage = AddChild(Object, "Stage", 0).Add<LevelConfigurationBehaviour>();
            stage.levelWavesName = "long_waves";
            return $"the stage's waves: {stage.levelWavesName}";
        });
        Tell(nameof(WavesXMLParser), static () => $"reads {new WavesXMLParser("waves.xml", static problem => Log.Error(problem.ToString())).Parse(Waves).Count} wave");
        Tell(nameof(WavesBehaviour), () =>
        {
            var waves = UniqueGameObjects.GetCreepSpwaner()!.Object.Add<WavesBehaviour>();
            return $"more waves: {waves.HasRemainingWaves()}";
        });
    }

    private static void AddWalker(SceneObject o, float x)
    {
        var walker = AddChild(o, "Walker", x);
        AddFigure(walker, "army_marine_walk");
        walker.Add<MovementBehaviour>().speed = 1;
        walker.Add<NavMeshAgent2d>();
        walker.Add<NavMovementNavMeshImplementation>();
    }

    private static T AddSteps<T>(SceneObject o) where T : MovementMultipleAnimationDelegate, new()
    {
        AddFigure(o);
        var steps = o.Add<T>();
        (steps.movementClipName, steps.movementUpClipName, steps.movementDownClipName) =
            ("army_marine_walk", "army_marine_shoot_up", "army_marine_shoot_down");
        return steps;
    }

    /// <summary>Away from the player, and back after two seconds.</summary>
    private static void Turn(SceneObject o, Action<SceneObject> then)
    {
        Walk(Vector2.UnitY);
        Work.Call(o, 2, Walk, -Vector2.UnitY);

        void Walk(Vector2 way)
        {
            o.Get<MovementMultipleAnimationDelegate>()!.UpdateAnimation(way);
            Work.Call(o, 1, then, o);
        }
    }

    /// <summary>A unit with the tool, which is new in each round.</summary>
    private void Unit<T>(string unit, Action<T> set) where T : Component, new() => Stand<T>(Assets.LoadTemplate(unit)!, made =>
    {
        made.SetActive(false); // until the tool is complete
        var tool = made.Add<T>();
        made.SetActive(true);
        var body = made.Get<TargetableBehaviour>();
        if (body != null) body.canAttack = false; // nobody here is supposed to fight
        set(tool);
    }, 5);
}
