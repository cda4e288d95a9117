using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>An alternative to the straight line on touch screens: a squad follows the path that the finger draws.</summary>
public sealed class UnitMovementDragPathControllerTouchBehaviour : TouchBehaviour
{
    private const float StartWidth = 5, EndWidth = 2;

    private static readonly Color lineColor = new(0, 1, 0.047f, 0.659f);

    /// <summary>The number of the player whose squads are led.</summary>
    public int player;

    public Camera? theCamera;

    /// <summary>The name of the camera's object, used if no camera is set. If this is empty too, the world's camera is used.</summary>
    public string cameraName = "";

    public float distanceToStorePosition = 20;
    public float touchDetectDistance = 30;

    // A short touch that ends closer to the squad than this is a tap.
    public float couldBeTapDistance = 30;

    private readonly Accumulator couldBeTapCooldown = new() { total = 0.25f };
    private readonly List<Vector2> movementPath = [];
    private SquadBehaviour? unit;

    /// <summary>An empty path hides the line.</summary>
    internal static void Show(LineRenderer? line, List<Vector2> path)
    {
        if (line == null) return;
        line.Count = path.Count;
        for (var i = 0; i < path.Count; i++) line.SetPoint(i, path[i]);
    }

    public override bool BeginTouch(KelvTouch touch)
    {
        if (theCamera == null) return false;
        var point = theCamera.ScreenToWorld(touch.position);
        unit = FindSquad(point);
        if (unit == null) return false;
        couldBeTapCooldown.Deplete();
        unit.Get<UnitMovementFollowPathBehaviour>()?.Enabled = false;
        unit.StopSquad();
        movementPath.Clear();
        movementPath.Add(point);
        Show(LineOf(unit), movementPath);
        SetCanSelectOthers(unit, true);
        return true;
    }

    public override void MovedTouch(KelvTouch touch)
    {
        if (unit != null) Store(unit, theCamera!.ScreenToWorld(touch.position));
    }

    public override void EndTouch(KelvTouch touch)
    {
        if (unit == null) return;
        var squad = unit;
        SetCanSelectOthers(squad, false);
        unit = null;
        var point = theCamera!.ScreenToWorld(touch.position);
        var isTap = !couldBeTapCooldown.IsFull() && Vector2.Distance(squad.Transform.Position.ToVector2(), point) < couldBeTapDistance;
        if (touch.IsBrokenOff || isTap)
        {
            movementPath.Clear();
            Show(LineOf(squad), movementPath);
            return;
        }
        Store(squad, point);
        squad.Object.AddComponentIfNotExist<UnitMovementFollowPathBehaviour>().Move(movementPath);
    }

    protected override void OnStart() => theCamera = TouchCamera.Find(theCamera, cameraName);

    protected override void OnPhysicsStep()
    {
        if (unit != null) couldBeTapCooldown.Increase(Time.Delta);
    }

    private static void SetCanSelectOthers(SquadBehaviour squad, bool can)
    {
        squad.Get<SquadSelectScript>()?.canSelectOtherSquadsWhenTouch = can;
    }

    private static LineRenderer LineOf(SquadBehaviour squad)
    {
        var line = squad.Object.AddComponentIfNotExist<LineRenderer>();
        (line.StartWidth, line.EndWidth, line.StartColor, line.EndColor) = (StartWidth, EndWidth, lineColor, lineColor);
        return line;
    }

    private void Store(SquadBehaviour squad, Vector2 point)
    {
        if (Vector2.Distance(movementPath[^1], point) <= distanceToStorePosition) return;
        movementPath.Add(point);
        Show(LineOf(squad), movementPath);
    }

    private SquadBehaviour? FindSquad(Vector2 point)
    {
        SquadBehaviour? best = null;
        var bestDistance = touchDetectDistance;
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
        {
            var distance = Vector2.Distance(squad.Transform.Position.ToVector2(), point);
            if (distance >= bestDistance || !squad.CanBeTouched() || !SquadsUnderPointer.CanSelectSquad(squad, player)) continue;
            (best, bestDistance) = (squad, distance);
        }
        return best;
    }
}
