using Quellmarch.Battlefield;

namespace Quellmarch.Squads;

/// <summary>
/// What a squad was told to do, and against whom. It is the same object until the next order, also while the squad waits, makes a detour, steps
/// aside or changes its armor. So whoever remembers it can see whether the squad still follows it.
/// </summary>
public sealed class SquadOrder
{
    private PoolableStructReference<TargetableBehaviour> target, attacker, awaited;
    private bool isDefense;

    /// <summary>The player stopped the squad. It doesn't leave its place to help others.</summary>
    public bool IsToStay { get; init; }

    /// <summary>Null unless something is in its way. The squad's destination is then in front of that.</summary>
    public Delay? Delay { get; internal set; }

    /// <summary>The enemy that the squad was sent against. Null as soon as he is gone.</summary>
    [Living]
    public TargetableBehaviour? Target
    {
        get => target.Reference;
        set => (target.Reference, isDefense) = (value, false);
    }

    /// <summary>Whom all members attack now: the target, unless they defend themselves first.</summary>
    [Living]
    public TargetableBehaviour? Enemy => IsDefense ? attacker.Reference : target.Reference;

    /// <summary>The control point below the target, which the squad captures afterward.</summary>
    internal Component? Next { get; set; }

    /// <summary>A boss out of reach or a goal in the fog, which can become the target later.</summary>
    [Living]
    internal TargetableBehaviour? Awaited { get => awaited.Reference; set => awaited.Reference = value; }

    /// <summary>The player knows that the squad can't hit its enemy. Once is enough.</summary>
    internal bool HasRefused { get; set; }

    /// <summary>The target has to wait until nobody attacks the squad any longer.</summary>
    internal bool IsDefense => isDefense && target.Reference != null;

    internal double LastMoved { get; set; } = Time.Now; // or was told to; only during a delay

    /// <param name="attacker">Null if everybody finds somebody by himself.</param>
    internal void Defend(TargetableBehaviour? attacker) => (this.attacker.Reference, isDefense) = (attacker, true);
}

/// <summary>Why a squad can't go where it was sent.</summary>
/// <param name="Goal">Where it goes afterward.</param>
/// <param name="Gate">Lets it go on. Null if there is no way yet.</param>
public readonly record struct Delay(Vector2 Goal, Component? Gate);
