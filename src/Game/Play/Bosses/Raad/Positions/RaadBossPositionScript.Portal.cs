using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Heroes;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Bosses;

// The Rarozira's way through the portal.
public sealed partial class RaadBossPositionScript
{
    private const float RoomAroundBoss = 170, RoomAtWall = 50;

    // Seconds.
    private const float DelayToEnter = 0.33f, FadeTime = 0.5f, WrapDelay = 0.2f;

    /// <summary>At the center of the portal.</summary>
    public SceneObject enterPortalPosition = null!;

    private TargetableBehaviour? raroziraTargetable;
    private RaroziraSquadBehaviour? raroziraSquad;

    /// <summary>She walks into the portal while others make room for her. The boss can't come back.</summary>
    public void EnterPortal()
    {
        raadBoss.DisableRespawn();
        Work.Start(this, EnterSlowly());
    }

    public void FadeOutRarozira() => Work.Start(this, FadeOutSlowly());

    /// <summary>Null if she isn't part of the battle.</summary>
    public TargetableBehaviour? GetRarozira()
    {
        if (raroziraTargetable == null) raroziraTargetable = RaadBossStage.FindRarozira();
        return raroziraTargetable;
    }

    public RaroziraSquadBehaviour? GetRaroziraSquad()
    {
        if (raroziraSquad == null && GetRarozira() is { Exists: true } rarozira && rarozira.Get<SquadMemberBehaviour>() is { } member)
            raroziraSquad = member.Squad as RaroziraSquadBehaviour;
        return raroziraSquad;
    }

    /// <summary>He has fallen: she steps out where she went in. The others stay where they are. Nothing hurts her anymore.</summary>
    public void BringRaroziraBack()
    {
        if (GetRarozira() is not { Exists: true } rarozira || GetRaroziraSquad() is not { Exists: true } squad) return;
        rarozira.Get<RaadBossRaroziraScript>()!.SetVisible();
        squad.ForceRelocate(portal.GetPositionData().EntryPoint);
        squad.StopSquad();
    }

    private IEnumerator<Wait> EnterSlowly()
    {
        GenericLogic.StopAllSpawners();
        CinematicHelperMethods.CancelDrags();
        SetActive(portalNavObstacles, false);
        raadBoss.portalNavObstacle.SetActive(false);
        yield return Wait.Seconds(DelayToEnter);
        MoveRaroziraIntoPortal();
        raadBoss.DestroyBoss();
        MoveSquadsAway();
    }

    /// <summary>From now on, nothing can stop her.</summary>
    private void MoveRaroziraIntoPortal()
    {
        var (rarozira, squad) = (GetRarozira(), GetRaroziraSquad());
        if (rarozira == null || squad == null) return;
        GenericLogic.StopAllMovingUnits();
        rarozira.Get<RaadBossRaroziraScript>()!.SetUntouchable(true);
        CinematicHelperMethods.UnselectAllObjects();
        squad.SetSelectable(false);
        squad.DeactivatePortal();
        squad.ChangeSquadPosition(enterPortalPosition.Transform.Position.ToVector2(), showFeedback: false);
    }

    private void MoveSquadsAway()
    {
        var boss = raadBoss.Transform.Position.ToVector2();
        foreach (var squad in SoldiersSquads())
        {
            var place = squad.Transform.Position.ToVector2();
            if (squad is RaroziraSquadBehaviour || Vector2.DistanceSquared(place, boss) >= RoomAroundBoss * RoomAroundBoss) continue;
            ForEachUnit(squad, static unit =>
            {
                if (unit.modifiers != null) unit.modifiers.RemoveAllModifiers();
                unit.CanAttack = false;
            });
            squad.ChangeSquadPosition(FindPlaceAway(place, boss), showFeedback: false);
        }
    }

    /// <summary>Straight away from him, or to the side if there is a wall: nobody steps into that.</summary>
    private static Vector2 FindPlaceAway(Vector2 place, Vector2 boss)
    {
        const int turns = 12; // to each side
        var away = (place == boss ? Vector2.UnitX : Vector2.Normalize(place - boss)) * RoomAroundBoss;
        for (var turn = 0; turn <= turns; turn++)
            for (var side = -1; side <= 1; side += 2)
            {
                var found = place + away.Rotate(side * turn * MathF.PI / turns);
                if (Vector2.Distance(found, boss) >= RoomAroundBoss - RoomAtWall && HasRoom(found)) return found;
            }
        return place + away;
    }

    private static bool HasRoom(Vector2 place)
    {
        var player = UniqueGameObjects.GetMainPlayer()!;
        return player.IsWalkableTerrain(place - new Vector2(RoomAtWall, 0)) && player.IsWalkableTerrain(place + new Vector2(RoomAtWall, 0))
            && player.IsWalkableTerrain(place - new Vector2(0, RoomAtWall)) && player.IsWalkableTerrain(place + new Vector2(0, RoomAtWall));
    }

    private IEnumerator<Wait> FadeOutSlowly()
    {
        var rarozira = GetRarozira();
        if (rarozira == null) yield break;
        rarozira.Get<RaadBossRaroziraScript>()!.FadeOut(FadeTime);
        yield return Wait.Seconds(WrapDelay);
        portal.model.PlayWrapEffect(rarozira.Transform.Position.ToVector2() + rarozira.targetPoint);
    }

    private static void StopAttacks()
    {
        GenericLogic.StopAllSpawners();
        TakeBombsFromAir();
        foreach (var missile in FindAll<MissileBehaviour>()) TakeFromAir(missile.Object);
        foreach (var missile in FindAll<RaadBossProjectileScript>()) TakeFromAir(missile.Object);
        foreach (var bomb in FindAll<RaadBossAttackBomb>()) bomb.AbortEffect();
        foreach (var fire in FindAll<RaadBossFireAreaEffectModel>()) fire.Get<AreaEffectBehaviour>()!.FinishEffect();
    }

    private static void TakeBombsFromAir()
    {
        foreach (var bomb in FindAll<BossBombScript>()) TakeFromAir(bomb.Object);
    }

    private static List<T> FindAll<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }

    /// <summary>Removes the projectile together with its load.</summary>
    private static void TakeFromAir(SceneObject projectile)
    {
        projectile.Get<ProjectileActivateObjectOnHit>()?.DestroyActivateOnHitObjects();
        PoolManager.ReturnToPoolOrDestroy(projectile);
    }
}
