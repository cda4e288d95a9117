using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Ground;
using Quellmarch.Hud;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>
/// A click with the order button sends the selected squads to a place or makes them attack an enemy. If a power is armed, the click disarms
/// it.
/// </summary>
public partial class StandaloneUnitMovementControllerTouchBehaviour : UnitMovementControllerTouchBehaviour
{
    /// <summary>The mark that flashes around the enemy.</summary>
    public Template attackMoveTargetIndicatorTemplate = null!;

    private const float Beside = 60, FarthestBeside = 180; // from the center of a structure; the highest ones are as wide as three others
    private const float BesideBoss = 150; // he may be dug in now, and large when they arrive
    private const int Sides = 8;

    private readonly List<SquadBehaviour> interrupted = []; // what was selected before a power was armed or a film began
    private readonly List<Vector2> sides = [];
    private readonly GroundPath way = new();

    private bool IsAiming => gameBackgroundTouchBehaviour != null && gameBackgroundTouchBehaviour.ExistsPowerSelected();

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
        if (IsAiming)
        {
            gameBackgroundTouchBehaviour!.UnselectObject();
            return;
        }
        UpdateSelectedSquad();
        if (selectedSquad == null) return;
        var point = theCamera.ScreenToWorld(touch.position);
        var player = world.GetPlayerController(this.player);
        var enemy = player == null ? null : world.GetTouchedEnemy(player, point);
        if (enemy == null && ShowWarnedPlaceScript.FindPlaceAt(touch.position) is { } warned) // the sign is faint over an enemy, who comes first
            (point, enemy) = (warned, player == null ? null : world.GetTouchedEnemy(player, warned));
        if (!FindRefusing(enemy, point)) return;
        var from = selectedSquad.Transform.Position.ToVector2();
        // Nor should they end up inside a structure in the fog, such as a goal with a flag.
        var goal = enemy != null || player == null ? null : KnownInFog.Find(world, player, point);
        var structure = enemy != null || player == null ? enemy : goal != null ? goal : world.GetUnseenStructure(player, point);
        if (structure != null && structure.targetType == TargetType.Structure) point = FindNearSide(from, structure.GetPosition(), Beside, point);
        else if (enemy is { IsPartOfSeveral: true }) point = FindNearSide(from, enemy.GetPosition(), BesideBoss, point);
        MoveTo(world.TruncateMovementDestinationInWorld(from, point), showFeedback: enemy == null);
        if (multipleSquadsSelection.Count == 0) SetAttackMoveTarget(selectedSquad, enemy);
        else foreach (var squad in multipleSquadsSelection)
            if (Obeys(squad)) SetAttackMoveTarget(squad, enemy);
        if (enemy != null) ShowTarget(enemy, player!);
        else if (goal != null) Await(goal, multipleSquadsSelection.Count > 0 ? multipleSquadsSelection : [selectedSquad], areToldWhy: false);
    }

    public override bool IsSquadEnabled(SquadBehaviour squad) => base.IsSquadEnabled(squad)
        && squad.squadSlots.Exists(static slot => slot.unit != null && (slot.unit.GetHealthComponent() is not { } health || health.IsAlive()));

    private static bool AreHandsOff => UniqueGameObjects.GetInputBlocker() is { } blocker && blocker.IsBlocked();

    /// <summary>Remembers the selected squads while a power is armed, which takes over the selection, and during films, which end it.</summary>
    protected override void OnGameBackgroundChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        if (selection == Object) return;
        if (!IsPower(holder.Selected) && (IsPower(selection) || selection == null && AreHandsOff))
        {
            interrupted.Clear();
            CollectSelectedSquads(interrupted);
        }
        ClearSelection();
    }

    /// <summary>Selects the squads again once the power has been cast, or the film has ended.</summary>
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
        if (multipleSquadsSelection.Count > 0 && GetSelection().Count == 0 && gameBackgroundTouchBehaviour!.IsSelectedObject(Object))
            gameBackgroundTouchBehaviour.UnselectObject();
    }

    /// <summary>
    /// The side of a structure or boss that a squad reaches first. The pointer is often on the far side, and if the structure blocks the way, that is a
    /// long way around.
    /// </summary>
    private Vector2 FindNearSide(Vector2 from, Vector2 structure, float nearest, Vector2 point)
    {
        var shortest = float.PositiveInfinity;
        for (var distance = nearest; distance <= FarthestBeside && float.IsInfinity(shortest); distance += Beside / 2)
        {
            sides.Clear();
            Utils.GetPointsInCircle(distance, Sides, sides);
            foreach (var side in sides)
            {
                var place = structure + side;
                if (!SceneGround.Current.Contains(place, AreaMask.Walkable)) continue;
                if (!PathImplementation.FindPath(from, place, AreaMask.Walkable, way) || way.IsPartial || way.Length >= shortest) continue;
                (shortest, point) = (way.Length, place);
            }
        }
        return point;
    }

    private static bool IsPower(SceneObject? o) => o != null && Exists(o.Get<ArmedPower>());

    private static void SetAttackMoveTarget(SquadBehaviour squad, TargetableBehaviour? enemy)
    {
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy);
        // The new order has removed the squad's selection mark. A flag shows where it goes, or the mark on the enemy does.
        if (enemy == null)
        {
            squad.SelectSquad();
            return;
        }
        squad.SetSelected(true);
        squad.HideRallyFlag();
    }

    private void ShowTarget(TargetableBehaviour enemy, PlayerControllerBase player)
    {
        var marker = PoolManager.Spawn(attackMoveTargetIndicatorTemplate);
        if (marker != null) marker.Get<PriorityTargetViewScript>()!.SetTarget(enemy, player);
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
