using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;

namespace Quellmarch.Structures;

/// <summary>
/// Builds a tower. First there is only a preview with a progress bar; then the tower is teleported in. Until it has arrived, it can't
/// be selected or damaged, and its gun doesn't move. If it is lost with its base until then, it never arrives. A sold tower is teleported out, which frees
/// its place.
/// </summary>
public partial class TowerBuildingActionScript : StructureBuildingAction
{
    /// <summary>Contains all visible parts of the finished tower.</summary>
    public SceneObject model = null!;

    /// <summary>The angle of the gun during construction, in degrees.</summary>
    public float towerRotationAngle = -55;

    /// <summary>The position of the progress bar, relative to the tower.</summary>
    public Vector2 progressionViewOffset = new(0, 72);

    public bool teleportInAnimation = true;
    public bool teleportOutAnimation = true;

    [Authored] private StructureBuildPreview? preview;

    private IAchievement? buildTowersAchievement;
    private readonly List<Sprite> modelSprites = [];
    private TowerScript? tower;
    private TargetableBehaviour? targetable;
    private RotationTrackingBehaviour? rotationTracking;
    private HealthBehaviour? health;
    private bool startBuilding; // true before the first step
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

    /// <summary>An interruption only delays the construction.</summary>
    public override void OnStopRunning() { }

    /// <summary>The next life starts with a visible tower.</summary>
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
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    /// <summary>Called when the tower has arrived.</summary>
    protected virtual void OnTeleportInAnimationCompleted()
    {
        SetHeld(false);
        if (rotationTracking != null) rotationTracking.Enable();
        buildTowersAchievement?.IncrementProgress(1);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (!isActive && !isHeld) return;
        if (isActive && preview != null) preview.CompleteBuilding();
        isActive = false;
        life++; // it may be on its way already
    }

    private void StartBuilding()
    {
        startBuilding = false;
        SetHeld(true);
        if (preview != null) preview.StartBuilding();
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
