using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// A corridor with this object in its middle. While the player has nobody there, and hasn't captured all of its switches yet, its machines go to where
/// the player is, and each group is stronger than the last.
/// </summary>
public sealed class EmptyCorridor : Component
{
    private const float HuntRange = 150;
    private const float NoticeTime = 5, LookAgain = 0.5f; // seconds

    public Vector2 size;

    /// <summary>From the first to the last.</summary>
    public List<CapturableScript> switches = [];

    /// <summary>Where machines come from while the switch with the same number is the next one.</summary>
    public List<Spawner> doors = [];

    /// <summary>One after the other. The last one comes again and again.</summary>
    [NameOf(Pack.NameKind)] public List<string> packs = [];

    [NameOf("text")] public string title = "", text = "";

    /// <summary>Seconds without anybody there until the first group leaves, and until each further one does.</summary>
    public float after = 50, again = 25;

    private readonly GroundPath way = new();
    private Notification notice;

    protected override void OnStart() => Work.Start(this, Watch());

    private IEnumerator<Wait> Watch()
    {
        var hunted = new SceneObject($"{Object.Name}: hunted");
        hunted.Add<PatrolZoneBehaviourBase>().range = HuntRange;
        var (next, sent, left) = (0, 0, after);
        while (TriggerLogic.Current is TriggerLogicCampaign { HasWon: false } director)
        {
            yield return Wait.Seconds(LookAgain);
            while (next < switches.Count && switches[next].currentPlayer == Players.PLAYER_0) next++; // even if machines take it back later
            var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)
                .FindAll(static unit => unit.IsTargetable() && unit.targetType == TargetType.Unit);
            if (soldiers.Count == 0) continue;
            var door = doors[Math.Min(next, doors.Count - 1)];
            var from = door.Transform.Position.ToVector2();
            hunted.Transform.Position = soldiers.MinBy(unit => Vector2.DistanceSquared(unit.GetPosition(), from))!.Transform.Position;
            left -= LookAgain;
            if (soldiers.Exists(IsHere))
            {
                left = after;
                BattleNotices.Withdraw(notice);
            }
            if (left > 0 || next == switches.Count || !door.IsAlive() || !IsOpen(from, hunted.Transform.Position.ToVector2())) continue;
            left = again;
            director.SendFirst(door, packs[Math.Min(sent, packs.Count - 1)], hunted.Name);
            if (sent++ == 0) BattleNotices.Tell(NotificationType.None, title, text, NoticeTime, ref notice, place: door.Object, isUrgent: true);
        }
    }

    private bool IsOpen(Vector2 from, Vector2 to) => PathImplementation.FindPath(from, to, AreaMask.Walkable, way) && !way.IsPartial;

    private bool IsHere(TargetableBehaviour unit)
    {
        var away = Vector2.Abs(unit.GetPosition() - Transform.Position.ToVector2());
        return away.X < size.X / 2 && away.Y < size.Y / 2;
    }
}
