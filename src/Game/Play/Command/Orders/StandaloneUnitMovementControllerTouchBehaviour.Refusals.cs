using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Command;

// Squads that can't hit a flyer aren't sent against it, because they would only stand below it. Those sent to a boss who can't be hurt now go
// there, but the player learns why he isn't marked.
public partial class StandaloneUnitMovementControllerTouchBehaviour
{
    [NameOf("text")] private const string CantReachFlyer = "REFUSED_FLYER";

    [NameOf("text")] private const string IsSafe = "BOSS_SAFE";

    private readonly List<SquadBehaviour> refusing = [];
    private readonly List<FigureTouchBehaviour> bosses = [];

    protected override bool Obeys(SquadBehaviour squad) => !refusing.Contains(squad);

    /// <summary>Tells the player who can't attack this enemy. Returns false if nobody can.</summary>
    private bool FindRefusing(TargetableBehaviour? enemy, Vector2 point)
    {
        refusing.Clear();
        if (enemy == null || enemy.movementSpaceType != MovementSpaceType.Air) return true;
        foreach (var squad in multipleSquadsSelection)
            if (!squad.CanReach(enemy)) refusing.Add(squad);
        var canAnybody = multipleSquadsSelection.Count == 0 ? selectedSquad!.CanReach(enemy) : refusing.Count < multipleSquadsSelection.Count;
        if (UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController army) return canAnybody;
        if (!canAnybody) army.ShowErrorFeedback(point, CantReachFlyer);
        else foreach (var squad in refusing) army.ShowErrorFeedback(squad.Transform.Position.ToVector2(), CantReachFlyer);
        return canAnybody;
    }

    private void ExplainMissingMark(Vector2 point)
    {
        SceneObject.FindAll(bosses);
        var isBoss = bosses.Exists(boss => boss.IsDrawnAt(point) && boss.Get<TargetableBehaviour>() is { Enabled: false } body && body.health != null && body.health.IsAlive());
        bosses.Clear();
        if (isBoss && UniqueGameObjects.GetMainPlayer() is ArmyPlayerController army) army.ShowErrorFeedback(point, IsSafe);
    }
}
