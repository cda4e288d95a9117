using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Shows how the dish was lost: raiders tear down the refinery beside it, the dish explodes, and the camera flies to where the hero can
/// land. It is skipped when the player restarts the stage.
/// </summary>
public sealed class TriggerLogicStage2Cinematic : TriggerLogicCinematic
{
    [NameOf("object")] private const string Crystals = "Checkpoint2", Dish = "ArmyStructureSatcomCinematic", Landing = "HeroStartPositionAlternative";
    [NameOf("object")] private const string Raiders = "InitialCinematicEnemies", BesideRefinery = "PatrolZone10", BesideDish = "PatrolZone11";
    private const string DishRaider = "EnemySatcom"; // all other raiders attack the refinery

    private const float RefineryHealth = 500, RefineryLeft = 250, DishHealth = 190, Bite = 50;
    private const float WideSight = 1.4f, NarrowSight = 0.75f;

    // Seconds.
    private const float FirstLook = 0.1f, BeforeBlasts = 1, BetweenBlasts = 0.5f, LastBlast = 0.25f, QuietAfterBlasts = 0.75f, EarlyEnd = 0.5f;
    private const float HandOver = 1;

    private static readonly Vector2 belowDish = new(0, -75);
    private static readonly Vector2 sparksPlace = new(9, 38), smokePlace = new(2, 78);
    private static readonly (Vector2 Place, float Pause)[] blasts = [(new(20, -30), BetweenBlasts), (new(0, 0), LastBlast), (new(-25, -5), QuietAfterBlasts)];

    /// <summary>Shown on the damaged refinery.</summary>
    public Template? sparksTemplate, smokeTemplate;

    /// <summary>Hidden during the film.</summary>
    public SceneObject? removingPickup;

    /// <summary>Makes the area visible along the camera's flight.</summary>
    public SceneObject? armyTemporaryVision;

    [NameOf("sound")] public string refineryHitSoundName = "SpecialRadarHitSound";

    /// <summary>How many seconds the camera flies to the hero's landing place.</summary>
    public float cameraAnimationTime = 2.5f;

    /// <summary>Parts of the stage that <see cref="DeactivateStageObjects"/> hides.</summary>
    [NameOf("object")]
    public List<string> objectsToDeactivate =
        ["ArmyStructureSatcom", "PickupCommandPoint", "PatrolZone4", "PatrolZone5", "SpawnerA", "EnemiesPatrolZone4", "EnemiesPatrolZone5"];

    private readonly List<SceneObject> damage = [], deactivatedObjects = [];
    private AudioHandlerSoundGroup refineryHitSound = null!; // set when the film begins
    private ArmyPlayerController player = null!;
    private CheckpointScript checkpointScript = null!;
    private int currentCommandPoints;

    public override void PlayCinematic()
    {
        base.PlayCinematic();
        CinematicHelperMethods.BlockInput();
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        checkpointScript = SceneObject.Find(Crystals)!.Get<CheckpointScript>()!;
        refineryHitSound = new AudioHandlerSoundGroup(refineryHitSoundName);
        currentCommandPoints = player.currentCommandPoints;
        player.currentCommandPoints = 0;
        if (removingPickup != null) removingPickup.SetActive(false);
        var (dish, landing) = (SceneObject.Find(Dish), SceneObject.Find(Landing));
        if (dish != null && landing != null && GameSceneScript.GetInstance().IsRestart) Skip(dish, landing.Transform.Position.ToVector2());
        else if (dish != null && landing != null) Work.Start(this, Play(dish.Get<ArmyStructureSatcomScript>()!, landing.Transform.Position.ToVector2()));
        else
        {
            Log.Error($"There is no \"{(dish == null ? Dish : Landing)}\", so nobody sees how the dish was lost", this);
            FinishCinematic();
        }
    }

    /// <summary>For stories that show the film without the stage around it.</summary>
    public void DeactivateStageObjects()
    {
        foreach (var name in objectsToDeactivate)
        {
            if (SceneObject.Find(name) is not { } shown) continue;
            shown.SetActive(false);
            deactivatedObjects.Add(shown);
        }
    }

    /// <summary>Brings back what was hidden.</summary>
    public void ActivateStageObjects()
    {
        foreach (var hidden in deactivatedObjects)
            if (hidden != null) hidden.SetActive(true);
        deactivatedObjects.Clear();
    }

    private void Skip(SceneObject dish, Vector2 landing)
    {
        UniqueGameObjects.GetScrollManager()?.ChangeCameraPosition(landing);
        if (armyTemporaryVision != null) armyTemporaryVision.SetActive(true);
        dish.SetActive(false);
        Work.Call(this, 0, () => // by then, the listeners have registered
        {
            LoseRefinery(); // still during the film, because the player hasn't lost anything
            FinishCinematic();
        });
    }

    private IEnumerator<Wait> Play(ArmyStructureSatcomScript satcomScript, Vector2 landing)
    {
        Utils.SetComponentEnabled<CapturableScript>(checkpointScript, false);
        var camera = UniqueGameObjects.GetScrollManager();
        if (camera != null) camera.ChangeCameraPosition(satcomScript.Transform.Position.ToVector2() + belowDish);

        checkpointScript.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_0);
        var refinery = checkpointScript.GetStructure()!.Get<TargetableBehaviour>()!;
        var dish = satcomScript.Get<TargetableBehaviour>()!;
        yield return Wait.Physics; // everyone has been configured after this step

        // The player sees far for a moment, so that the area stays uncovered on the map.
        player.visionRangeGlobalMultiplier = 1;
        dish.visionRange *= WideSight;
        satcomScript.PlayUploadingClip();
        PrepareDish(dish.health!);
        yield return Wait.Seconds(FirstLook);
        dish.visionRange /= WideSight;
        player.visionRangeGlobalMultiplier = NarrowSight;
        PrepareRefinery(refinery);
        SendRaiders(refinery, dish);

        yield return CinematicPatience.Until(() => !refinery.health!.IsAlive());
        refinery.health!.ForceKill();
        player.visionRangeGlobalMultiplier = 1;

        yield return Wait.Seconds(BeforeBlasts);
        foreach (var (place, pause) in blasts)
        {
            satcomScript.Get<StructureAnimationDeathHandlerBehaviour>()?.SpawnExplosion(place);
            if (place == blasts[^1].Place) satcomScript.SetBroken();
            yield return Wait.Seconds(pause);
        }
        if (camera != null) camera.TweenCameraPosition(landing, round: true, cameraAnimationTime, Easing.QuadInOut);
        yield return Wait.Seconds(1);
        if (armyTemporaryVision != null) armyTemporaryVision.SetActive(true);
        yield return Wait.Seconds(cameraAnimationTime - 1 - EarlyEnd);
        satcomScript.Object.SetActive(false); // the real dish takes its place
        FinishCinematic();
    }

    private static void PrepareDish(HealthBehaviour health)
    {
        health.initHealth = health.currentHealth = DishHealth;
        // The dish can't be destroyed until the film does it.
        health.EventPreProcessDamage.Add(static hit => hit.damageData.damage = Math.Min(hit.damageData.damage, hit.health!.currentHealth - 1));
    }

    private void PrepareRefinery(TargetableBehaviour refinery)
    {
        var health = refinery.health!;
        (health.Enabled, health.Invulnerable, health.initHealth, health.currentHealth) = (true, false, RefineryHealth, RefineryLeft);
        refinery.Get<EnergySourceCollectorScript>()?.EnergyCollectionAmount = 0;
        health.EventDamageReceived.Add(HandleRefineryDamageReceived);
        health.EventDeath.Add(HandleRefineryDeath);
        ShowDamage(refinery, sparksTemplate, sparksPlace);
        ShowDamage(refinery, smokeTemplate, smokePlace);
    }

    private void ShowDamage(TargetableBehaviour refinery, Template? template, Vector2 place)
    {
        var effect = template == null ? null : PoolManager.Spawn(template);
        if (effect == null) return;
        effect.SetParent(refinery.Object, worldPositionStays: false);
        effect.Transform.LocalPosition = new Vector3(place, -1); // in front of the refinery
        damage.Add(effect);
    }

    private void HandleRefineryDamageReceived(HealthBehaviour refinery, DamageData hit) => refineryHitSound.Play(refinery.Transform);

    private void HandleRefineryDeath(HealthBehaviour refinery)
    {
        refinery.EventDamageReceived.Remove(HandleRefineryDamageReceived);
        refinery.EventDeath.Remove(HandleRefineryDeath);
        foreach (var effect in damage) PoolManager.ReturnToPoolOrDestroy(effect);
        damage.Clear();
    }

    private static void SendRaiders(TargetableBehaviour refinery, TargetableBehaviour dish)
    {
        var raiders = new List<EngageTargetWithinPatrolZoneAIActionBehaviour>();
        SceneObject.Find(Raiders)?.GetAllInChildren(raiders);
        foreach (var raider in raiders)
        {
            var isForDish = raider.Object.Name == DishRaider;
            if (raider.Get<RangeAttackBehaviour>() is { } attack)
            {
                attack.damage.minDamage = attack.damage.maxDamage = attack.damage.armorPenetration = Bite;
                attack.range.maxRange /= 2;
                if (isForDish) attack.fireTimeCooldown.total = 0.2f;
            }
            if (isForDish && raider.Get<ReloadAttackBehaviour>() is { } reload) reload.reloadTime.total = 0.4f;
            raider.Get<PatrolZoneAIActionBehaviour>()?.SetPatrolZoneId(isForDish ? BesideDish : BesideRefinery);
            raider.ForceTarget(isForDish ? dish : refinery);
        }
    }

    /// <summary>Its fall isn't shown.</summary>
    private void LoseRefinery()
    {
        if (checkpointScript.GetStructure() is { Exists: true } standing) standing.Get<HealthBehaviour>()!.ForceKill();
    }

    /// <summary>The base now belongs to the player, and the crystals to the swarm.</summary>
    private void FinishCinematic()
    {
        SceneObject.Find(Raiders)?.Destroy();
        CinematicHelperMethods.UnblockInput();
        player.currentCommandPoints = currentCommandPoints;
        OnCinematicCompleted();
        Work.Call(this, HandOver, () =>
        {
            var area = checkpointScript.GetCapturableScript()!;
            area.Enabled = true;
            LoseRefinery();
            checkpointScript.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_1);
            area.Capture(Players.PLAYER_1);
            if (removingPickup != null) removingPickup.SetActive(true);
        });
    }
}
