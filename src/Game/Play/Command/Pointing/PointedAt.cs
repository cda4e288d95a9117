using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Hud;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Command;

/// <summary>Whom the player points at where several things are at the same place. Each kind of click has its own order.</summary>
internal static class PointedAt
{
    private const float PlateTop = 12; // above the middle of a tower site

    /// <summary>
    /// A squad or a structure of the player's; never both. On a structure, a member of the squad has to be drawn over it. One that has just deployed
    /// a squad takes all clicks, because the next squad is called there. So does the plate of a free tower site: a single soldier covers it completely.
    /// Another click on the squad that is selected would change nothing, so it is for the structure that the squad hides. In the same way, another click
    /// on a selected structure is for the squad behind it. If there is nothing else to touch, the point can also be between the members.
    /// </summary>
    public static (SquadBehaviour? Squad, SelectObjectBehaviour? Structure) ForSelection(
        World world, int player, Vector2 point, Camera camera, SceneObject? selected = null)
    {
        var squads = world.GetSquads();
        var squad = SquadsUnderPointer.FindTouched(player, point, squads);
        if (squad == null)
        {
            var input = InputManagerBehaviour.GetMainInputManager();
            return (input != null && input.IsOnSomething(point, camera) ? null : SquadsUnderPointer.FindAround(player, point, squads), null);
        }
        if (StructuresUnderPointer.FindFront(world, player, point) is not { Exists: true } structure) return (squad, null);
        if (structure.Get<UnitDeployerScript>() is { HasJustDeployed: true } || IsOnFreePlate(structure, point)) return (null, structure);
        var front = SquadsUnderPointer.FindInFrontOf(structure.Transform.Position.Y, player, point, squads);
        if (front == null) return structure.IsObjectSelected() ? (squad, null) : (null, structure);
        return front.Object == selected ? (null, structure) : (front, null);
    }

    private static bool IsOnFreePlate(SelectObjectBehaviour structure, Vector2 point) =>
        structure.Get<TowerHolderScript>() is { IsEmpty: true } && point.Y < structure.Transform.Position.Y + PlateTop;

    /// <summary>
    /// An enemy, unless it is behind a structure of the player's. Of a flyer, which is always in front, only the body counts, and not the flash of its gun.
    /// Otherwise a walking one that the click has just missed.
    /// </summary>
    public static TargetableBehaviour? ForMark(World world, int player, Vector2 point)
    {
        var (enemy, structure) = (world.GetTouchedEnemy(player, point), StructuresUnderPointer.FindFront(world, player, point));
        if (enemy == null) return structure == null ? FindMissed(world, player, point) : null;
        if (structure == null) return enemy;
        var isBehind = enemy.movementSpaceType == MovementSpaceType.Air ? enemy.Get<BasicSpriteTouchBehaviour>() is { } picture && !picture.IsBodyAt(point)
            : structure.Transform.Position.Y < enemy.Transform.Position.Y;
        return isBehind ? null : enemy;
    }

    /// <summary>
    /// An enemy, even behind a structure of the player's, because orders aren't for those. Next comes the place to which a sign at the edge of the screen
    /// leads, then an enemy that nobody can hurt now, one in the fog, and last a walking one that the click has just missed, or one who has just fallen:
    /// a squad sent to the ground there would walk past the others without a shot.
    /// </summary>
    /// <param name="pointer">On the screen.</param>
    /// <param name="squads">Who gets the order. If none of them can hit the one that was missed or has fallen, they are sent to the ground.</param>
    public static OrderTarget ForOrder(World world, int player, Vector2 pointer, Camera camera, List<SquadBehaviour> squads)
    {
        var place = camera.ScreenToWorld(pointer);
        var enemy = world.GetTouchedEnemy(player, place);
        var isForGround = pointer != Input.Pointer; // it moves with the view, and signs don't
        if (enemy == null && !isForGround && IsForSign(world, player, place) && ShowWarnedPlaceScript.FindPlaceAt(pointer) is { } warned)
            (place, enemy) = (warned, world.GetTouchedEnemy(player, warned));
        if (enemy != null) return Against(enemy, place);
        if (BeyondHarmScript.FindAt(place) is { Exists: true } beyondHarm) return new OrderTarget(place, BeyondHarm: beyondHarm);
        var goal = KnownInFog.Find(world, player, place);
        if (goal == null && FindMissed(world, player, place) is { Exists: true } missed && squads.Exists(squad => squad.CanReach(missed)))
            return Against(missed, place);
        if (goal == null && world.GetFallenEnemy(player, place) is { Exists: true } fallen && squads.Exists(squad => squad.CanReach(fallen)))
            return Against(fallen, place);
        var structure = goal == null ? world.GetUnseenStructure(player, place) : goal.targetType == TargetType.Structure ? goal : null;
        return new OrderTarget(place, Goal: goal, Obstacle: structure);
    }

    /// <summary>
    /// False if a click on a sign at the edge of the screen is for something else: for the power that waits for its target (unless that was
    /// just refused), or for a structure of the player's that the sign covers.
    /// </summary>
    public static bool IsForSign(World world, int player, Vector2 point) =>
        !PlayersHand.AimsThroughSigns && StructuresUnderPointer.FindFront(world, player, point) == null;

    /// <summary>Nobody is missed by a click on a unit or structure of the player's.</summary>
    private static TargetableBehaviour? FindMissed(World world, int player, Vector2 point) =>
        IsOver(world, Players.GetPlayerName(player), point) ? null : world.GetMissedEnemy(player, point);

    private static OrderTarget Against(TargetableBehaviour enemy, Vector2 place) =>
        new(place, enemy, Obstacle: enemy.targetType == TargetType.Structure || enemy.IsPartOfSeveral ? enemy : null);

    /// <summary>True if the player sees a unit of this owner there. The pointer shows friends before enemies, whoever is in front.</summary>
    public static bool IsOver(World world, string owner, Vector2 point)
    {
        foreach (var unit in world.GetQuadTree(owner).Enumerator(EnemiesUnderPointer.AreaAround(point)))
            if (unit.IsSeen && EnemiesUnderPointer.IsTouched(unit, point)) return true;
        return false;
    }
}

/// <summary>Where squads are sent, and whom they find there.</summary>
/// <param name="Enemy">The squads attack it.</param>
/// <param name="BeyondHarm">Nobody can hurt it now, so most squads stay where they are.</param>
/// <param name="Goal">An enemy in the fog that the player knows about. The squads attack it when they see it.</param>
/// <param name="Obstacle">A structure or boss. The squads stop beside it, whether the player knows about it or not.</param>
internal readonly record struct OrderTarget(
    Vector2 Place, TargetableBehaviour? Enemy = null, BeyondHarmScript? BeyondHarm = null, TargetableBehaviour? Goal = null,
    TargetableBehaviour? Obstacle = null);
