using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The grid on which the upgrades stand: as many columns as they need.</summary>
public sealed class UpgradesLayoutHelperScript : Component
{
    /// <summary>Places the columns side by side, over its whole width.</summary>
    public LayoutGroup layoutParent = null!;

    public Template upgradesColumnTemplate = null!;
    public int rows = 7;

    private readonly List<UpgradesColumn> upgradesColumns = [];

    public void Init(List<UpgradeInfo> upgrades)
    {
        var columns = Math.Max(upgrades.Select(static upgrade => upgrade.column + 1).DefaultIfEmpty().Max(), 1);
        for (var i = 0; i < columns; i++)
        {
            var column = upgradesColumnTemplate.Instantiate(layoutParent.Object).Get<UpgradesColumn>()!;
            column.Init(rows);
            upgradesColumns.Add(column);
        }
    }

    public void AddButton(UpgradeInfo upgrade, SceneObject button) => upgradesColumns[upgrade.column].AddObject(upgrade.row, button);

    /// <summary>Gives all cells their places now, not only when the window is drawn.</summary>
    public void Arrange()
    {
        layoutParent.CellSize = new Vector2(layoutParent.Get<RectTransform>()!.Width / upgradesColumns.Count, layoutParent.CellSize.Y);
        layoutParent.Arrange();
        upgradesColumns.ForEach(static column => column.Arrange());
    }
}
