namespace Quellmarch.Developer;

/// <summary>What one attacker does to each enemy in 20 seconds.</summary>
internal sealed record DamageColumn(string Attacker, bool HasSpecials, IReadOnlyList<DamageCell> Cells)
{
    private const int Seconds = 20;
    private const float Far = 0.9f; // the share of the attacker's reach

    public string Title => HasSpecials ? $"{Attacker} +" : Attacker;

    public static DamageColumn Measure(Attacker attacker, IReadOnlyList<EnemyKind> enemies, bool withSpecials)
    {
        var field = new DamageField(enemies.Count * 2, withSpecials);
        var victims = new List<(Victim Near, Victim? Far)>();
        foreach (var enemy in enemies)
        {
            var (arrival, place) = field.Bring(attacker);
            var near = Victim.Bring(enemy.Template, place + new Vector2(attacker.Near, 0));
            var far = arrival.Reach == 0 ? null : Victim.Bring(enemy.Template, field.Bring(attacker).Place + new Vector2(arrival.Reach * Far, 0));
            victims.Add((near, far));
        }
        field.Run(Seconds);
        return new(attacker.Name, withSpecials, victims.ConvertAll(static pair => new DamageCell(pair.Near.Lost, pair.Far == null ? null : pair.Far.Lost)));
    }
}
