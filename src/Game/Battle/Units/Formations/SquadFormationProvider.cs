namespace Quellmarch.Units;

/// <summary>Provides the place of each member of a squad.</summary>
public interface SquadFormationProvider
{
    Vector2 GetFormation(int squadMemberIndex);
}

/// <summary>A table of places. Members beyond its end share the last one.</summary>
public sealed class SquadFormationFixedProvider(Vector2[] formation) : SquadFormationProvider
{
    public static readonly Vector2[] DefaultFormation1 = [new(0, 0), new(-15, 25), new(-15, -25), new(-5, 35), new(-5, -35)];

    public SquadFormationFixedProvider() : this(DefaultFormation1) { }

    public Vector2 GetFormation(int squadMemberIndex) => formation[Math.Min(squadMemberIndex, formation.Length - 1)];
}
