using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>An enemy in the damage table.</summary>
/// <param name="Name">What readers call it.</param>
/// <param name="Groups">The words for it in the reasons: its name, and what it has in common with others.</param>
internal sealed record EnemyKind(Template Template, string Name, IReadOnlySet<string> Groups)
{
    /// <summary>The world has to exist, because some of this is in the settings.</summary>
    public static EnemyKind Describe(Template template, string name)
    {
        var enemy = PoolManager.Spawn(template)!;
        var target = enemy.GetInChildren<TargetableBehaviour>()!;
        var groups = new HashSet<string> { name, "everybody" };
        if (target.movementSpaceType == MovementSpaceType.Air) groups.Add("flyers");
        if (target.targetType == TargetType.Structure) groups.Add("buildings");
        if (!target.CanBeInstakilled) groups.Add("undying");
        return new EnemyKind(template, name, groups);
    }
}
