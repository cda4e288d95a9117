using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Upgrades for the army and powers for the next battles, with what they cost now.</summary>
internal sealed class ShopPage : ProgressPage
{
    private const float RowHeight = 46;
    private const float StoreWidth = 420;

    private readonly List<Action> refreshers = [];

    public override string Title => "Upgrades";

    public override void Build(RectTransform area)
    {
        var (width, height) = (area.SizeDelta.X - StoreWidth - 12, area.SizeDelta.Y);
        var upgrades = Game.GetUpgradesManager().GetUpgradesSortedByDependencies();
        var tree = AddList(area, "Upgrades", -(StoreWidth + 12) / 2, width, height, upgrades.Count);
        for (var i = 0; i < upgrades.Count; i++) AddUpgrade(AddRow(tree, upgrades[i].key, i, width - 48), upgrades[i], width - 48);
        AddButton(area, "Give all back", Tone.Red, width / 2 - (StoreWidth + 12) / 2 - 100, height / 2 - 24, 170, 38, () => Game.GetUpgradesManager().ResetUpgrades());

        var powers = Game.GetStoreManager().GetAvailablePowers();
        var store = AddList(area, "Powers", (width + 12) / 2, StoreWidth, height, powers.Count);
        for (var i = 0; i < powers.Count; i++) AddPower(AddRow(store, powers[i], i, StoreWidth - 48), powers[i], StoreWidth - 48);
    }

    public override void Refresh()
    {
        Game.GetUpgradesManager().RefreshUpgrades();
        refreshers.ForEach(static refresh => refresh());
    }

    private static RectTransform AddList(RectTransform area, string title, float x, float width, float height, int rows) =>
        Widgets.List(Widgets.Panel(area, title, x, 0, width, height), 0, -22, width - 24, height - 68, rows * RowHeight + 12).Content;

    private static RectTransform AddRow(RectTransform list, string name, int place, float width)
    {
        var row = Widgets.Box(list, name, 0, 0, 0, 0);
        row.Pin(new(0.5f, 1), new(0, -6 - place * RowHeight), new(width, RowHeight));
        return row;
    }

    private void AddUpgrade(RectTransform row, UpgradeInfo upgrade, float width)
    {
        var upgrades = Game.GetUpgradesManager();
        var text = AddText(row, width - 130);
        var buy = AddButton(row, "", Tone.Green, width / 2 - 60, 0, 110, 40, () => upgrades.LevelUp(upgrade));
        refreshers.Add(() =>
        {
            text.Text = $"{upgrade.name}   {upgrade.level} of {upgrade.maxLevel}"
                + (upgrades.IsUpgradeLockedForStage(upgrade) ? $", after stage {upgrade.unlockStage}" : upgrades.IsUpgradeLocked(upgrade) ? ", needs a neighbour" : "");
            buy.Interactable = upgrades.CanLevelUp(upgrade) && Game.GetCurrency().GetTechpoints() >= upgrade.cost;
            buy.Object.GetInChildren<Label>()!.Text = $"{upgrade.cost}";
        });
    }

    private void AddPower(RectTransform row, string power, float width)
    {
        var store = Game.GetStoreManager();
        var text = AddText(row, width - 130);
        var buy = AddButton(row, $"{store.GetItemCost(power).cost[0]}", Tone.Green, width / 2 - 60, 0, 110, 40, () => store.BuyItem(power));
        refreshers.Add(() =>
        {
            text.Text = $"{power["power_".Length..].Replace('_', ' ')}: {Game.GetCurrentSavegame().GetSavegamePowers().GetPower(power).count}";
            buy.Interactable = store.CanBuyItem(power);
        });
    }

    private static Label AddText(RectTransform row, float width)
    {
        var text = Widgets.Label(row, "", 16, -60, 0, width, RowHeight);
        text.Style.Align = TextAlign.Left;
        return text;
    }
}
