using Quellmarch.Controls;

namespace Quellmarch.Bosses;

/// <summary>
/// The fight against the mother from the great egg. The more fighters are there when she hatches, the thicker is her skin. She calls her brood as
/// soon as she breaks out of the crowd, and crawls to a different place each time.
/// </summary>
public sealed class MotherFight : FightWithRetreats
{
    /// <summary>So many fighters hurt her as usual.</summary>
    public float fairFight = 5;

    /// <summary>Where she retreats to, in turn. The places are relative to her egg.</summary>
    public List<Vector2> lairs = [];

    /// <summary>When she falls, so does the rest of her egg.</summary>
    public ShakeCameraParameters fall = new() { time = 1.2f, magnitude = 8 };

    private Vector2 egg;
    private float skin = 1; // the share of each hit that hurts her

    /// <summary>Raised when she calls her brood.</summary>
    public Event EventBreakout { get; } = new();

    public void Begin(int fighters)
    {
        egg = Transform.Position.ToVector2();
        skin = Math.Min(1, fairFight / Math.Max(1, fighters));
        ShowPanel();
    }

    protected override void OnCreate()
    {
        SetBoss(Object);
        health.EventPreProcessDamage.Add(hit => hit.damageData.damage *= skin);
        walk.EventRallyPointReached.Add((_, _) => SetSafe(IsResting));
    }

    protected override void OnDeath()
    {
        base.OnDeath();
        fall.Shake(Transform.Position);
    }

    protected override void OnPhysicsStep()
    {
        if (IsResting || !HasToRetreat) return;
        walk.ChangeRallyPoint(egg + lairs[retreats++ % lairs.Count], showFeedback: false);
        BeginRest(longestRest);
        EventBreakout.Raise();
    }
}
