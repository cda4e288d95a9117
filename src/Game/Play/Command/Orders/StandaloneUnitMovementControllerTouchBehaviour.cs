using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>
/// A click with the order button sends the selected squads to a place or makes them attack an enemy. If a power is armed, the click disarms
/// it.
/// </summary>
public sealed partial class StandaloneUnitMovementControllerTouchBehaviour : UnitMovementControllerTouchBehaviour
{
    /// <summary>The mark that flashes around the enemy.</summary>
    public Template attackMoveTargetIndicatorTemplate = null!;

    private readonly List<SquadBehaviour> staying = [];     // those that can carry out the current order from where they stand
    private readonly List<SquadBehaviour> interrupted = []; // what was selected before a power was armed or refused, or a film or an explanation began

    public override SceneObject? GetCurrentMovingSquad()
    {
        UpdateSelectedSquad();
        return base.GetCurrentMovingSquad();
    }

    public override bool BeginTouch(KelvTouch touch) => touch.fingerId == PlatformInputConfiguration.MOVEMENT_FINGER_ID;

    public override void EndTouch(KelvTouch touch)
    {
        base.EndTouch(touch);
        if (touch.canceled || theCamera == null || world == null) return;
        if (PlayersHand.IsAiming)
        {
            gameBackgroundTouchBehaviour!.UnselectObject();
            return;
        }
        UpdateSelectedSquad();
        if (selectedSquad == null)
        {
            if (gameBackgroundTouchBehaviour!.Selected == null) SayThatNobodyIsSelected(theCamera.ScreenToWorld(touch.position));
            return;
        }
        List<SquadBehaviour> selected = multipleSquadsSelection.Count > 0 ? multipleSquadsSelection : [selectedSquad];
        var target = PointedAt.ForOrder(world, player, touch.position, theCamera, selected);
        if (!DoesAnybodyObey(selected, target)) return;
        if (target.Enemy is { Exists: true } enemy) staying.AddRange(selected.FindAll(squad => Obeys(squad) && squad.AttackFromHere(enemy)));
        var from = selectedSquad.Transform.Position.ToVector2();
        var place = (target.Obstacle == null ? null : NearSide.Find(from, target.Obstacle)) ?? target.Place;
        MoveTo(world.TruncateMovementDestinationInWorld(from, place), showFeedback: target.Enemy == null);
        staying.Clear();
        foreach (var squad in selected)
            if (Obeys(squad)) SetAttackMoveTarget(squad, target.Enemy);
        if (target.Enemy != null) ShowTarget(target.Enemy);
        else if (target.Goal != null) Await(target.Goal, selected, areToldWhy: false);
    }

    public override bool IsSquadEnabled(SquadBehaviour squad) => base.IsSquadEnabled(squad)
        && squad.squadSlots.Exists(static slot => slot.unit != null && (slot.unit.GetHealthComponent() is not { } health || health.IsAlive()));

    protected override bool SetsOut(SquadBehaviour squad) => Obeys(squad) && !staying.Contains(squad);

    private static bool AreHandsOff => GamePause.Instance.IsPaused() || UniqueGameObjects.GetInputBlocker() is { } blocker && blocker.IsBlocked();

    /// <summary>
    /// Remembers the selected squads while a power is armed, which takes over the selection, and during films and explanations, which end it. A click for
    /// a power that wasn't ready unselects nobody either.
    /// </summary>
    protected override void OnGameBackgroundChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        if (selection == Object) return;
        if (!IsPower(holder.Selected) && (IsPower(selection) || selection == null && (AreHandsOff || HotkeyViewElementScript.IsPowerRefused)))
        {
            interrupted.Clear();
            CollectSelectedSquads(interrupted);
        }
        ClearSelection();
    }

    /// <summary>Selects the squads again once the power has been cast, or the film or explanation has ended.</summary>
    protected override void OnLateFrame()
    {
        FollowSwap();
        if (interrupted.Count == 0 || AreHandsOff || IsPower(gameBackgroundTouchBehaviour!.Selected)) return;
        if (UniqueGameObjects.GetGameHud() is { IsHidden: true }) return; // the victory follows
        interrupted.RemoveAll(squad => !IsSquadEnabled(squad) || !SquadsUnderPointer.CanSelectSquad(squad, player));
        if (interrupted.Count > 0 && gameBackgroundTouchBehaviour.Selected == null) Select(interrupted);
        interrupted.Clear();
    }

    /// <summary>When the last squad of a group has fallen, the group is no longer selected.</summary>
    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (gameBackgroundTouchBehaviour!.IsSelectedObject(Object) && GetSelection().Count == 0) gameBackgroundTouchBehaviour.UnselectObject();
    }

    private static bool IsPower(SceneObject? o) => o != null && Exists(o.Get<ArmedPower>());

    private static void SetAttackMoveTarget(SquadBehaviour squad, TargetableBehaviour? enemy)
    {
        // The new order has removed the squad's selection mark. A flag shows where it goes, or the mark on the enemy does.
        if (enemy == null)
        {
            squad.SelectSquad();
            return;
        }
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy);
        squad.SetSelected(true);
        squad.HideRallyFlag();
    }

    private void ShowTarget(TargetableBehaviour enemy)
    {
        if (world!.GetPlayerController(player) is not { Exists: true } controller) return;
        var marker = PoolManager.Spawn(attackMoveTargetIndicatorTemplate);
        if (marker != null) marker.Get<PriorityTargetViewScript>()!.SetTarget(enemy, controller);
    }

    private void UpdateSelectedSquad()
    {
        var selected = gameBackgroundTouchBehaviour == null ? null : gameBackgroundTouchBehaviour.Selected;
        var single = selected == null ? null : selected.Get<SquadBehaviour>();
        ClearDeathSquadsFromSelection();
        if (single != null && IsSquadEnabled(single) && SquadsUnderPointer.CanSelectSquad(single, player)) selectedSquad = single;
        else selectedSquad = multipleSquadsSelection.Count > 0 ? multipleSquadsSelection[0] : selected == null ? GetChangingSquad() : null;
    }
}
