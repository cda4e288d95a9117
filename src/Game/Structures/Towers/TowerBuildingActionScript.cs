using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Structures;

/// <summary>
/// Builds a tower: first only its preview stands there, with a bar, then it is beamed in. Until it has arrived nobody can
/// select or hurt it, and its gun keeps still. Sold, it is beamed out and gives its place back.
/// </summary>
public partial class TowerBuildingActionScript : StructureBuildingAction
{
    /// <summary>Holds all that is seen of the finished tower.</summary>
    public SceneObject model = null!;

    /// <summary>Of the gun while it is built, in degrees.</summary>
    public float towerRotationAngle = -55;

    /// <summary>Of the bar, from the tower.</summary>
    public Vector2 progressionViewOffset = new(0, 72);

    [NameOf("sound")] public string buildingSoundName = "TowerBuildingSound";

    public bool teleportInAnimation = true;
    public bool teleportOutAnimation = true;

    [Authored] private StructureBuildPreview? preview;

    private IAchievement? buildTowersAchievement;
    private readonly List<Sprite> modelSprites = [];
    private readonly AudioHandlerSoundGroup buildingSound = new();
    private TowerScript? tower;
    private TargetableBehaviour? targetable;
    private RotationTrackingBehaviour? rotationTracking;
    private HealthBehaviour? health;
    private bool startBuilding; // the next step is the first one
    private bool isHeld;

    public override void Build()
    {
        if (!Enabled || isActive) return;
        if (Exists(actions)) actions.StopRunningAction(this);
        isActive = startBuilding = true;
        _buildDuration.Deplete();
        model.SetActive(false);
        if (preview != null) preview.Prepare();
        if (rotationTracking == null) return;
        rotationTracking.SetCurrentAngle(towerRotationAngle);
        rotationTracking.Disable();
    }

    public override bool Run()
    {
        if (!isActive) return false;
        if (startBuilding) StartBuilding();
        _buildDuration.Increase(Time.Delta);
        if (!_buildDuration.IsFull()) return true;
        _buildDuration.Reset();
        isActive = false;
        CompleteBuilding();
        return false;
    }

    /// <summary>What interrupts it only delays it.</summary>
    public override void OnStopRunning() { }

    /// <summary>Its next life begins with a body.</summary>
    public override void OnPooled()
    {
        base.OnPooled();
        life++;
        (isActive, startBuilding, isHeld) = (false, false, false);
        ShowModel();
    }

    protected override void OnCreate()
    {
        buildTowersAchievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BUILD_TOWERS);
        model.GetAllInChildren(modelSprites, includeInactive: true);
        tower = Get<TowerScript>();
        targetable = Get<TargetableBehaviour>();
        health = Get<HealthBehaviour>();
        rotationTracking = Get<RotationTrackingBehaviour>();
        buildingSound.SetSoundName(buildingSoundName);
    }

    /// <summary>It has arrived.</summary>
    protected virtual void OnTeleportInAnimationCompleted()
    {
        SetHeld(false);
        if (rotationTracking != null) rotationTracking.Enable();
        buildTowersAchievement?.IncrementProgress(1);
    }

    private void StartBuilding()
    {
        startBuilding = false;
        SetHeld(true);
        if (preview != null) preview.StartBuilding();
        buildingSound.Play(Transform);
        ShowProgress();
    }

    private void CompleteBuilding()
    {
        if (preview != null) preview.CompleteBuilding();
        ShowModel();
        if (!teleportInAnimation || !Beam(beamsIn: true, OnTeleportInAnimationCompleted)) OnTeleportInAnimationCompleted();
    }

    private void ShowModel()
    {
        model.SetActive(true);
        foreach (var sprite in modelSprites)
        {
            sprite.Alpha = 1;
            sprite.Object.SetActive(true);
        }
    }

    private void SetHeld(bool held)
    {
        if (isHeld == held) return;
        isHeld = held;
        if (targetable != null) targetable.SetSelectable(!held);
        if (health != null) health.Enabled = !held;
    }

    private void ShowProgress()
    {
        var owner = targetable == null ? null : targetable.GetPlayerController();
        var looks = owner == null ? null : owner.Get<PlayerConfigurationScript>();
        var view = looks == null || looks.TowerBuildingProgressionTemplate == null ? null : PoolManager.Spawn(looks.TowerBuildingProgressionTemplate);
        if (view == null) return;
        view.Transform.Place(Transform.Position with { Z = 0 } + new Vector3(progressionViewOffset, 0));
        view.Get<GenericProgressScript>()!.StartProgress(Object, _buildDuration.total);
    }
}
