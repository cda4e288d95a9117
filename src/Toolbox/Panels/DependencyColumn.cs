using Quellmarch.Engine.Content;
using Quellmarch.Menus;

namespace Quellmarch.Toolbox;

/// <summary>Is between two columns and connects their rows with lines that meet at its position.</summary>
public sealed class DependencyColumn : Component
{
    [Carries(typeof(DependencyScalableLineScript))] public Template scalableLineTemplate = null!;

    private UpgradesColumn columnA = null!, columnB = null!; // set in Configure

    public void Configure(UpgradesColumn left, UpgradesColumn right) => (columnA, columnB) = (left, right);

    public void AddDependency(int startRow, int endRow)
    {
        var (start, end) = (columnA.GetRowPosition(startRow), columnB.GetRowPosition(endRow));
        AddLine(start, start with { X = Transform.Position.X });
        AddLine(end with { X = Transform.Position.X }, end);
    }

    private void AddLine(Vector2 from, Vector2 to) =>
        scalableLineTemplate.Instantiate(Object).Get<DependencyScalableLineScript>()!.Configure(from, to, isStart: true, isEnd: true);
}
