using Quellmarch.Engine.Content;

namespace Quellmarch.Menus;

public sealed class UpgradesDpendenciesScript : Component, UpgradesDependencies
{
    private const float Tolerance = 0.5f;

    [Carries(typeof(DependencyLine))] public Template dependencyViewTemplate = null!;

    /// <summary>The parents of lit and of unlit segments.</summary>
    public SceneObject onContainer = null!, offContainer = null!;

    private readonly List<UpgradeDependency> upgradeDependencies = [];

    public void AddDependency(UpgradesSkillTreeButtonScript start, UpgradesSkillTreeButtonScript end)
    {
        if (GetDependency(start, end) == null) Place(CreateDependency(start, end));
    }

    public void Arrange() => upgradeDependencies.ForEach(Place);

    public UpgradeDependency? GetDependency(UpgradesSkillTreeButtonScript start, UpgradesSkillTreeButtonScript end) =>
        upgradeDependencies.Find(dependency => dependency.Start == start && dependency.End == end);

    /// <summary>The connectors for a line: those at the sides for different columns, those at the top and bottom within a column.</summary>
    public static (Vector2 Start, Vector2 End) GetDependencyPositions(UpgradesSkillTreeButtonScript start, UpgradesSkillTreeButtonScript end)
    {
        var way = end.Transform.Position - start.Transform.Position;
        var (from, to) = Math.Abs(way.Y) <= Tolerance || Math.Abs(way.X) > Tolerance
            ? way.X > 0 ? (start.connectorRight, end.connectorLeft) : (start.connectorLeft, end.connectorRight)
            : way.Y > 0 ? (start.connectorTop, end.connectorBottom) : (start.connectorBottom, end.connectorTop);
        return (PlaceOf(from), PlaceOf(to));
    }

    private static Vector2 PlaceOf(SceneObject connector) => new(connector.Transform.Position.X, connector.Transform.Position.Y);

    private UpgradeDependency CreateDependency(UpgradesSkillTreeButtonScript start, UpgradesSkillTreeButtonScript end)
    {
        var line = dependencyViewTemplate.Instantiate(Object).Get<DependencyLine>()!;
        line.ConfigureContainers(onContainer.Transform, offContainer.Transform);
        start.dependantLines.Add(line);
        var dependency = new UpgradeDependency(start, end, line);
        upgradeDependencies.Add(dependency);
        return dependency;
    }

    private static void Place(UpgradeDependency dependency)
    {
        var (from, to) = GetDependencyPositions(dependency.Start, dependency.End);
        dependency.DependencyLine.Configure(from, to, isStart: true, isEnd: true);
    }

    /// <param name="Start">The required upgrade.</param>
    /// <param name="End">The upgrade that depends on it.</param>
    public sealed record UpgradeDependency(UpgradesSkillTreeButtonScript Start, UpgradesSkillTreeButtonScript End, DependencyLine DependencyLine);
}
