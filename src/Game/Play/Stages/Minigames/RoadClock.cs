using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The clock of the flag on whose object it is. It is full when the next enemies come by there: those who leave certain doors, and those who are on a
/// road to an exit. It knows nothing of those who have fallen on their way.
/// </summary>
public sealed class RoadClock : TimeTrigger
{
    private const float SameGroup = 3; // seconds that the last ones are behind the first

    /// <summary>The flag stands right in front of them.</summary>
    public List<Spawner> doors = [];

    /// <summary>The end of the road. Whoever is nearer to it than the flag has already come by.</summary>
    public PatrolZoneBehaviourBase? exit;

    private readonly Accumulator look = new() { total = 0.25f };
    private World? world;

    protected override void OnCreate() => world = UniqueGameObjects.GetWorld();

    protected override void OnPhysicsStep()
    {
        if (!look.IsDue(Time.Delta)) return;
        var isCounting = !cooldown.IsEmpty() && !cooldown.IsFull();
        var next = FindNext(after: isCounting ? 0 : SameGroup); // they have come: the flag is for the others
        cooldown.Reset(Math.Max(cooldown.total - next, 0));
    }

    /// <summary>In how many seconds they come by; infinite if nobody does.</summary>
    private float FindNext(float after)
    {
        var next = float.PositiveInfinity;
        foreach (var door in doors)
            if (door.GetNextWave() is { isActive: false } wave) Consider(wave.time - wave.currentTime);
        if (exit == null || world == null) return next;
        var end = exit.Transform.Position.ToVector2();
        var wayFromFlag = Vector2.Distance(end, Transform.Position.ToVector2());
        foreach (var enemy in world.GetPlayerUnits(Players.PLAYER_1))
            if (enemy.Get<PatrolZoneAIActionBehaviour>() is { } guard && guard.GetPatrolZone() == exit
                && enemy.Get<MovementBehaviour>() is { TopSpeed: > 0 } legs)
                Consider((Vector2.Distance(enemy.GetPosition(), end) - wayFromFlag) / (legs.TopSpeed * Utils.FRAMES_PER_SECOND));
        return next;

        void Consider(float seconds)
        {
            if (seconds > after) next = Math.Min(next, seconds);
        }
    }
}
