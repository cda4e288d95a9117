using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Bosses;

/// <summary>
/// One of the places at which the boss of the Raad is fought: he comes out of its portal, and the Rarozira goes after him through it. Its stage
/// orders each step.
/// </summary>
public sealed partial class RaadBossPositionScript : Component
{
    public RaadBossScript raadBoss = null!;
    public RaadBossPortalScript portal = null!;

    /// <summary>Holds what is seen of both, also when the boss himself is gone.</summary>
    public SceneObject modelContainer = null!;

    /// <summary>How far one sees during the fight; everywhere without it.</summary>
    public Bounds cameraBounds;

    /// <summary>The same while a film runs here.</summary>
    public Bounds cinematicCameraBounds;

    // On while he fights here.
    public SceneObject? navObstacles, portalNavObstacles;

    /// <summary>Sees the place until the fight has left it.</summary>
    public SceneObject? temporaryVision;

    public RaadBossWallScript? wall;
    public RaadBossDeathCrackModelScript? portalDeathCrack;

    /// <summary>From 1, in the order of the fight.</summary>
    [NotAuthored] public int portalNumber = 1;

    private bool isCurrent;

    /// <summary>He waits for his portal.</summary>
    public bool IsSpawningBoss { get; private set; }

    public void GoToPosition()
    {
        isCurrent = true;
        modelContainer.SetActive(true);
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

    public void ActivateBoss()
    {
        raadBoss.Activate();
        SetCameraBounds(cameraBounds);
        SetActive(navObstacles, true);
        SetActive(portalNavObstacles, true);
    }

    /// <summary>Nothing more: he is gone since somebody entered the portal.</summary>
    public void DestroyBoss() { }

    public void SetCinematicCameraBounds() => SetCameraBounds(cinematicCameraBounds);

    /// <summary>It breaks, and all that its boss has left in the air and on the ground goes with it.</summary>
    public void DestroyPortal(bool isFinal)
    {
        portal.DestroyPortal();
        if (wall != null) wall.DestroyWall();
        StopAttacks();
        if (isFinal) GenericLogic.KillPlayerUnits(Players.PLAYER_1); // nobody shoots at her while she comes back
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
    }

    /// <summary>Its figures have been there for a moment, as their views need them. Nobody has seen it.</summary>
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
