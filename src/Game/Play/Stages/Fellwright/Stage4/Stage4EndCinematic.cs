using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>The cannon is charged and fires, and the swarm that has gathered in the east is gone. The story has the timeline.</summary>
public sealed class Stage4EndCinematic : StageEndCinematic
{
    private const float CannonSight = 500, LateFirst = 0.25f, LateNext = 0.85f; // the last two are seconds

    public Stage4ArmySpecialCannonScript cannonScript = null!;
    public Transform cannonCameraPosition = null!, fellwrightsCameraPosition = null!;

    /// <summary>Uncovers the place where the swarm gathers.</summary>
    public SceneObject fellwrightsVisions = null!;

    // These are switched off until the film begins. The enemies in the container with a delay run in one after the other.
    public SceneObject enemiesContainer = null!, enemiesWithDelayContainer = null!, corpsesContainer = null!;

    /// <summary>Some of the corpses. Regional editions leave them out.</summary>
    public SceneObject? bloodyCorpses;

    /// <summary>Where the enemies gather, and where those that come later gather.</summary>
    public EnemiesPatrolZoneBehaviour enemiesPatrolZone = null!, latePatrolZone = null!;

    /// <summary>The parent object of the places that are hit.</summary>
    public SceneObject explosionsParent = null!;

    /// <summary>Played while the cannon charges.</summary>
    [NameOf("sound")] public string cannonSoundName = "ArmyCannonArmingSound";

    private readonly List<Stage4ArmySpecialCannonExplosionScript> explosions = [];
    private IAudiable cannonSound = null!;

    public override void StartCinematicMode()
    {
        base.StartCinematicMode();
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        GenericLogic.DisableAllSpawners(deactivate: false);
    }

    public void MoveCameraToCannonPosition(float duration)
    {
        UniqueGameObjects.GetScrollManager()?.TweenCameraPositionAndZoom(cannonCameraPosition.Position.ToVector2(), 1, duration, Easing.QuadInOut);
        var sight = cannonScript.GetInChildren<FixedUnitVisionScript>();
        if (sight != null) Tween.Value(sight.Object, sight.visionRange, CannonSight, duration, range => sight.visionRange = range);
    }

    public void PlayCannonShootAnimation()
    {
        cannonScript.PlayShootAnimation();
        PlayCannonArmingSound();
    }

    public void PlayCannonArmingSound() => cannonSound.Play(cannonScript.Transform);

    /// <summary>Removes everyone else from the picture.</summary>
    public void MoveCameraToFellwrightsPosition()
    {
        GenericLogic.DisableAllEnemies();
        CinematicTruce.MakeAllPlayerStructureNotTargetable(Players.PLAYER_0);
        HideArmy();
        if (UniqueGameObjects.GetScrollManager() is { } camera)
        {
            camera.SetZoomFactor(1);
            camera.CenterOn(fellwrightsCameraPosition.Position.ToVector2(), 0, block: false);
        }
        fellwrightsVisions.SetActive(true);
        SpawnEnemies();
    }

    /// <summary>The index is that of the place among its siblings.</summary>
    public void PlayExplosion(int index) => explosions[index].Explode();

    public void KillAllEnemies() => GenericLogic.KillAllLeftoverEnemies();

    public void ShowEnemyCorpses() => corpsesContainer.SetActive(true);

    protected override void OnCreate()
    {
        base.OnCreate();
        cannonSound = new AudioHandlerSoundGroup(cannonSoundName);
        explosionsParent.GetAllInChildren(explosions, includeInactive: true);
    }

    private void SpawnEnemies()
    {
        enemiesContainer.SetActive(true);
        if (Localization.IsChineseDeviceOrLanguage()) LeaveOutBlood();
        Send(enemiesContainer, enemiesPatrolZone);
        enemiesWithDelayContainer.SetActive(true);
        for (var i = 0; i < enemiesWithDelayContainer.Transform.ChildCount; i++)
        {
            var late = enemiesWithDelayContainer.Transform.Child(i).Object;
            Work.Call(this, LateFirst + i * LateNext, () =>
            {
                late.SetActive(true);
                Send(late, latePatrolZone);
            });
        }
    }

    private void LeaveOutBlood()
    {
        var dying = new List<HealthBehaviour>();
        enemiesContainer.GetAllInChildren(dying, includeInactive: true);
        enemiesWithDelayContainer.GetAllInChildren(dying, includeInactive: true);
        dying.ForEach(static health => health.DisableDeathAnimation());
        if (bloodyCorpses != null) bloodyCorpses.SetActive(false);
    }

    private static void Send(SceneObject swarm, EnemiesPatrolZoneBehaviour zone)
    {
        var guards = new List<PatrolZoneAIActionBehaviour>();
        swarm.GetAllInChildren(guards, includeInactive: true);
        foreach (var guard in guards)
        {
            guard.Enabled = false;
            guard.SetPatrolZone(zone);
            guard.Enabled = true;
        }
    }
}
