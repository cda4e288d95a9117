using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>Powers for the next battles, with what they cost.</summary>
internal sealed class ShopPage : ProgressPage
{
    private const float RowHeight = 46, Width = 420;

    private readonly List<Action> refreshers = [];

    public override string Title => "Powers";

    public override void Build(RectTransform area)
    {
        var powers = Game.GetStoreManager().GetAvailablePowers();
        var store = Widgets.List(Widgets.Panel(area, "Powers", 0, 0, Width, area.SizeDelta.Y), 0, -22, Width - 24, area.SizeDelta.Y - 68,
            powers.Count * RowHeight + 12).Content;
        for (var i = 0; i < powers.Count; i++) AddPower(AddRow(store, powers[i], i, Width - 48), powers[i], Width - 48);
    }

    public override void Refresh() => refreshers.ForEach(static refresh => refresh());

    private static RectTransform AddRow(RectTransform list, string name, int place, float width)
    {
        var row = Widgets.Box(list, name, 0, 0, 0, 0);
        row.Pin(new(0.5f, 1), new(0, -6 - place * RowHeight), new(width, RowHeight));
        return row;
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
