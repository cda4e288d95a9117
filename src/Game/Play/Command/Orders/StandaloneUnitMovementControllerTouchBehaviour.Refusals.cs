using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Command;

// Squads aren't sent against an enemy that they can't hurt, because they would only stand there. If he is a boss who lands or comes back, they
// attack him then.
public sealed partial class StandaloneUnitMovementControllerTouchBehaviour
{
    [NameOf("text")] private const string NobodySelected = "REFUSED_NOBODY_SELECTED";

    private readonly List<SquadBehaviour> refusing = [];

    private bool Obeys(SquadBehaviour squad) => !refusing.Contains(squad);

    /// <summary>Squads that can't attack this enemy refuse, and the player is told why.</summary>
    private bool DoesAnybodyObey(List<SquadBehaviour> selected, OrderTarget target)
    {
        refusing.Clear();
        var army = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        if (target.BeyondHarm is { Exists: true } beyondHarm)
        {
            if (army != null) beyondHarm.TellWhy(army, target.Place);
            if (!beyondHarm.stopsSquads) return true;
            if (beyondHarm.Boss is { Exists: true } boss) Await(boss, selected, areToldWhy: false);
            return false;
        }
        if (target.Enemy is not { Exists: true, movementSpaceType: MovementSpaceType.Air } enemy) return true;
        foreach (var squad in selected)
            if (!squad.CanReach(enemy)) refusing.Add(squad);
        var canAnybody = refusing.Count < selected.Count;
        if (enemy.IsPartOfSeveral) Await(enemy, refusing, areToldWhy: true);
        if (army == null) return canAnybody;
        if (!canAnybody) army.ShowErrorFeedback(target.Place, HoveringScript.WhyNobodyCanHit(enemy));
        else ShowWhoRefuses(army, selected);
        return canAnybody;
    }

    /// <summary>Each of them has a mark, but the first one speaks for all.</summary>
    private void ShowWhoRefuses(ArmyPlayerController army, List<SquadBehaviour> selected)
    {
        var marked = refusing.FindAll(squad => squad.master == null || !selected.Contains(squad.master)); // above a pet, it would seem to be about the hero
        foreach (var squad in marked) army.ShowErrorMark(squad.Transform.Position.ToVector2());
        if (marked.Count > 0) army.ShowRemark(marked[0].Transform.Position.ToVector2(), HoveringScript.CantHitFlyers);
    }

    /// <summary>Otherwise new players wonder why nobody goes there. Silent if there is nobody to select.</summary>
    private void SayThatNobodyIsSelected(Vector2 place)
    {
        if (AreHandsOff || UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController army) return;
        if (world!.GetSquads().Exists(squad => SquadsUnderPointer.CanSelectSquad(squad, player))) army.ShowErrorFeedback(place, NobodySelected);
    }

    private static void Await(TargetableBehaviour boss, List<SquadBehaviour> squads, bool areToldWhy)
    {
        foreach (var squad in squads) squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().Await(boss, areToldWhy);
    }
}
