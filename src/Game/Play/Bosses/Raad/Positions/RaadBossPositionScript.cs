using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Scripting;

namespace Quellmarch.Bosses;

/// <summary>
/// One of the places where the boss of the Raad fights. He comes out of its portal, and the Rarozira goes after him through it. The stage
/// calls each step.
/// </summary>
public sealed partial class RaadBossPositionScript : Component
{
    public RaadBossScript raadBoss = null!;
    public RaadBossPortalScript portal = null!;

    /// <summary>Contains the figures of the boss and the portal. They stay visible after the boss himself is gone.</summary>
    public SceneObject modelContainer = null!;

    /// <summary>Limits the camera during the fight. Without a size, there is no limit.</summary>
    public Bounds cameraBounds;

    /// <summary>Limits the camera during a film here.</summary>
    public Bounds cinematicCameraBounds;

    // Switched on while he fights here.
    public SceneObject? navObstacles, portalNavObstacles;

    /// <summary>Uncovers the place until the fight has moved on.</summary>
    public SceneObject? temporaryVision;

    public RaadBossWallScript? wall;
    public RaadBossDeathCrackModelScript? portalDeathCrack;

    /// <summary>The portal's number in the order of the fight, starting at 1.</summary>
    [NotAuthored] public int portalNumber = 1;

    private bool isCurrent;

    /// <summary>True while he waits for his portal.</summary>
    public bool IsSpawningBoss { get; private set; }

    public void GoToPosition()
    {
        isCurrent = true;
        modelContainer.SetActive(true);
        raadBoss.ClaimFightView();
        var dialogs = Get<RaadBossPositionDialogsScript>();
        var (hero, rarozira) = (MainHeroUnit, GetRarozira());
        if (dialogs != null && hero != null && rarozira != null) dialogs.ConfigurePositions(hero, rarozira.Object, raadBoss.Object);
    }

    public void LeavePosition()
    {
        isCurrent = false;
        SetActive(navObstacles, false);
        SetActive(portalNavObstacles, false);
        SetActive(temporaryVision, false);
    }

    public void ActivatePortal() => portal.Activate();

    public void PortalAlert() => portal.Alert();

    public void SpawnBoss()
    {
        IsSpawningBoss = true;
        portal.Spawn(() =>
        {
            raadBoss.Spawn(portalNumber);
            IsSpawningBoss = false;
        });
    }

    /// <summary>The player can move his squads here, but nobody attacks yet.</summary>
    public void PrepareFight()
    {
        SetCameraBounds(cameraBounds);
        SetActive(navObstacles, true);
        SetActive(portalNavObstacles, true);
    }

    public void ActivateBoss()
    {
        raadBoss.Activate();
        PrepareFight();
    }

    public void SetCinematicCameraBounds() => SetCameraBounds(cinematicCameraBounds);

    /// <summary>The portal is destroyed, and so is everything that the boss has left in the air and on the ground.</summary>
    public void DestroyPortal(bool isFinal)
    {
        portal.DestroyPortal();
        if (wall != null) wall.DestroyWall();
        StopAttacks();
        if (isFinal) GenericLogic.KillPlayerUnits(Players.PLAYER_1); // so that no one shoots at her when she comes back
        else portal.model.PlayDeathEffect();
    }

    public void ShowPortalDestroyed()
    {
        if (wall != null) wall.FinishExplosions();
        if (portalDeathCrack != null) portalDeathCrack.PlayPortalDead();
        ClearField();
    }

    public void PlayBossDeathAnimation() => raadBoss.PlayDeathAnimation();

    public void ShowBossDead()
    {
        if (wall != null) wall.Object.SetActive(false);
        if (portalDeathCrack != null) portalDeathCrack.PlayBossDead();
        ClearField();
    }

    protected override void OnCreate()
    {
        raadBoss.EventBossRespawn.Add(portal.Close);
        raadBoss.EventBossPreRespawn.Add(portal.Alert);
        raadBoss.EventBossDeath.Add(portal.Open);
        raadBoss.EventBossDeath.Add(TakeBombsFromAir); // she has to hurry now, and must not be crushed on her way
    }

    /// <summary>The figures had to be on for a moment, because their views need them. No one has seen them.</summary>
    protected override void OnStart()
    {
        if (!isCurrent) modelContainer.SetActive(false);
    }

    private static void SetActive(SceneObject? o, bool active)
    {
        if (o != null) o.SetActive(active);
    }

    private static void SetCameraBounds(Bounds bounds)
    {
        var view = UniqueGameObjects.GetScrollManager();
        if (view != null && bounds.Extents != default) view.SetCameraBounds(bounds, updateZoom: false);
    }

    private void ClearField()
    {
        modelContainer.SetActive(false);
        GenericLogic.KillPlayerUnits(Players.PLAYER_1);
    }
}
