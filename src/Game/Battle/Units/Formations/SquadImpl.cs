namespace Quellmarch.Units;

/// <inheritdoc cref="Squad"/>
public sealed class SquadImpl(SquadFormationProvider formationProvider) : Squad
{
    private readonly List<SquadUnit> members = [];

    public SquadUnit? Leader => members.Count > 0 ? members[0] : null;

    public void Join(SquadUnit unit)
    {
        members.Add(unit);
        FormUp();
    }

    public void Leave(SquadUnit unit)
    {
        members.Remove(unit);
        FormUp();
    }

    public void FormUp()
    {
        for (var i = 0; i < members.Count; i++) members[i].SetFormation(formationProvider.GetFormation(i));
    }

    public Vector2 GetPosition() => Exists(Leader) ? Leader.GetPosition() : Vector2.Zero;
    public float GetDirectionAngle() => Exists(Leader) ? Leader.GetDirectionAngle() : 0;
    public float GetSpeed() => Exists(Leader) ? Leader.GetSpeed() : 0;
    public List<SquadUnit> GetMembers() => members;
    public bool IsLeader(SquadUnit unit) => members.Count > 0 && members[0] == unit;
}
