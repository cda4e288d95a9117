using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The grid of the upgrades, with as many columns as needed.</summary>
public sealed class UpgradesLayoutHelperScript : Component
{
    /// <summary>Arranges the columns side by side across its full width.</summary>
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

    /// <summary>Calculates the positions of all cells now instead of when the window is drawn.</summary>
    public void Arrange()
    {
        layoutParent.CellSize = new Vector2(layoutParent.Get<RectTransform>()!.Width / upgradesColumns.Count, layoutParent.CellSize.Y);
        layoutParent.Arrange();
        upgradesColumns.ForEach(static column => column.Arrange());
    }
}
