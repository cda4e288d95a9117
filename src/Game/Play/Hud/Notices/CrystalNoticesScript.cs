using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>
/// Shows a banner when the crystals below one of the player's refineries are used up. Otherwise players would wonder why they get less
/// energy. That there are no others is only said once.
/// </summary>
public sealed class CrystalNoticesScript : Component
{
    [NameOf("text")] private const string Title = "NOTICE_CRYSTALS_USED_UP_TITLE", Text = "NOTICE_CRYSTALS_USED_UP";
    [NameOf("text")] private const string NoOthers = "NOTICE_CRYSTALS_USED_UP_EVERYWHERE";

    private const float Seconds = 6;

    /// <summary>If a clock ends so soon, it decides the battle before less energy matters.</summary>
    private const float TooLate = 60;

    private readonly List<CheckpointScript> points = [];
    private readonly Queue<CheckpointScript> usedUp = []; // not told yet
    private Notification last;
    private bool hasToldOfEnd;

    protected override void OnStart()
    {
        SceneObject.FindAll(points);
        foreach (var point in points)
        {
            point.Get<EnergySourceScript>()?.EventChangeState.Add(state =>
            {
                if (state == ExtractionState.Low && IsOurs(point)) usedUp.Enqueue(point);
            });
        }
    }

    protected override void OnPhysicsStep()
    {
        if (usedUp.Count == 0 || !BattleNotices.IsTimeForAdvice || BattleNotices.IsClockEnding(TooLate)) return;
        var point = usedUp.Dequeue();
        if (IsOurs(point)) Tell(point);
    }

    private static bool HasFreeCrystals(CheckpointScript point) =>
        point != null && !IsOurs(point) && point.Get<EnergySourceScript>() is { extractionState: ExtractionState.High };

    private static bool IsOurs(CheckpointScript point) => point != null && point.currentPlayer == Players.PLAYER_0;

    // On its own, because the search for the nearest allocates as soon as its method is called.
    private void Tell(CheckpointScript point)
    {
        var others = points.FindAll(HasFreeCrystals);
        var nearest = others.MinBy(other => Vector2.Distance(other.Transform.Position.ToVector2(), point.Transform.Position.ToVector2()));
        if (nearest == null && hasToldOfEnd) return;
        hasToldOfEnd |= nearest == null;
        var text = nearest == null ? NoOthers : Text;
        BattleNotices.Tell(NotificationType.Energy, Title, text, Seconds, ref last, place: nearest == null ? point.Object : nearest.Object);
    }
}
