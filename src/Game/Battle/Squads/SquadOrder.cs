using Quellmarch.Battlefield;

namespace Quellmarch.Squads;

/// <summary>
/// What a squad was told to do, and against whom. It is the same object until the next order, also while the squad waits, makes a detour, steps
/// aside or changes its armor. So whoever remembers it can see whether the squad still follows it.
/// </summary>
public sealed class SquadOrder
{
    private PoolableStructReference<TargetableBehaviour> target, enemy, awaited;

    /// <summary>The player stopped the squad. It doesn't leave its place to help others.</summary>
    public bool IsToStay { get; init; }

    /// <summary>Null unless something is in its way. The squad's destination is then in front of that.</summary>
    public Delay? Delay { get; internal set; }

    /// <summary>The enemy that the squad was sent against. Null as soon as he is gone.</summary>
    [Living]
    public TargetableBehaviour? Target
    {
        get => target.Reference;
        set => target.Reference = enemy.Reference = value;
    }

    /// <summary>
    /// Whom all members attack now. This is the target, unless it has to wait because they defend themselves; then it is null if each of them finds
    /// somebody by himself.
    /// </summary>
    [Living]
    public TargetableBehaviour? Enemy
    {
        get => Target == null ? null : enemy.Reference;
        internal set => enemy.Reference = value;
    }

    /// <summary>The target is a building that hurts nobody, so whoever shoots at a unit first empties his magazine.</summary>
    internal bool CanWait { get; set; }

    /// <summary>The squad has a place from which it attacks the target. Until then, its destination is where he was, and it will hardly get that far.</summary>
    internal bool HasPlaceInFight { get; set; }

    /// <summary>The control point below the target, which the squad captures afterward.</summary>
    internal Component? Next { get; set; }

    /// <summary>A boss out of reach or a goal in the fog, which can become the target later.</summary>
    [Living]
    internal TargetableBehaviour? Awaited { get => awaited.Reference; set => awaited.Reference = value; }

    /// <summary>The player knows that the squad can't hit its enemy. Once is enough.</summary>
    internal bool HasRefused { get; set; }

    internal bool IsDefense => Enemy != Target;

    internal double LastMoved { get; set; } = Time.Now; // or was told to; only during a delay
}

/// <summary>Why a squad can't go where it was sent.</summary>
/// <param name="Goal">Where it goes afterward.</param>
/// <param name="Gate">Lets it go on. Null if there is no way yet.</param>
public readonly record struct Delay(Vector2 Goal, Component? Gate);
