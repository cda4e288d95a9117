using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Command;

// Squads aren't sent against an enemy that they can't hurt, because they would only stand there.
public partial class StandaloneUnitMovementControllerTouchBehaviour
{
    [NameOf("text")] private const string CantReachFlyer = "REFUSED_FLYER";

    private readonly List<SquadBehaviour> refusing = [];

    protected override bool Obeys(SquadBehaviour squad) => !refusing.Contains(squad);

    /// <summary>Tells the player who can't attack this enemy. Returns false if nobody can.</summary>
    private bool FindRefusing(TargetableBehaviour? enemy, Vector2 point)
    {
        refusing.Clear();
        var army = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        if (enemy == null)
        {
            var beyondHarm = BeyondHarmScript.FindAt(point);
            if (beyondHarm != null && army != null) army.ShowErrorFeedback(point, beyondHarm.reason);
            return beyondHarm == null;
        }
        if (enemy.movementSpaceType != MovementSpaceType.Air) return true;
        foreach (var squad in multipleSquadsSelection)
            if (!squad.CanReach(enemy)) refusing.Add(squad);
        var canAnybody = multipleSquadsSelection.Count == 0 ? selectedSquad!.CanReach(enemy) : refusing.Count < multipleSquadsSelection.Count;
        if (army == null) return canAnybody;
        if (!canAnybody) army.ShowErrorFeedback(point, CantReachFlyer);
        else foreach (var squad in refusing) army.ShowErrorFeedback(squad.Transform.Position.ToVector2(), CantReachFlyer);
        return canAnybody;
    }
}
