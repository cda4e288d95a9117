using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Plain buttons for the selected holder or tower: what can be built or bought there, and to sell it.</summary>
internal sealed class BuildingPanel : Component
{
    private const int Rows = 4;
    private const float Width = 230, RowHeight = 46;

    private static readonly TowerType[] Towers = [TowerType.MINIGUN, TowerType.LASER, TowerType.ROCKET, TowerType.GAAR_BARRACKS];

    public GameBackgroundTouchBehaviour selection = null!;
    public ArmyPlayerController player = null!;

    private readonly Button[] buttons = new Button[Rows];
    private readonly Label[] labels = new Label[Rows];
    private readonly Action?[] actions = new Action?[Rows];
    private Image panel = null!; // from the start on

    protected override void OnStart()
    {
        panel = Widgets.Panel(Widgets.Canvas("Buildings"), "", 0, 0, Width, Rows * RowHeight + 24);
        panel.Rect.Pin(Vector2.One, new Vector2(-8, -8), new Vector2(Width, Rows * RowHeight + 24));
        for (var i = 0; i < Rows; i++)
        {
            var row = i;
            buttons[i] = Widgets.Button(panel, "-", Tone.Blue, 0, ((Rows - 1) / 2f - i) * RowHeight, Width - 24, RowHeight - 4);
            buttons[i].Clicked.Add(() => actions[row]?.Invoke());
            labels[i] = buttons[i].Object.GetInChildren<Label>()!;
        }
    }

    protected override void OnFrame()
    {
        Array.Clear(actions);
        var selected = selection.Selected;
        if (selected != null)
        {
            if (selected.Get<TowersHolder>() is var holder && Exists(holder)) OfferTowers(holder);
            if (selected.Get<TowerScript>() is var tower && tower != null) OfferSpecials(tower);
        }
        panel.Object.SetActive(Array.Exists(actions, action => action != null));
        for (var i = 0; i < Rows; i++) buttons[i].Object.SetActive(actions[i] != null);
    }

    private void OfferTowers(TowersHolder holder)
    {
        for (var i = 0; i < Towers.Length; i++)
        {
            var type = Towers[i];
            if (!holder.IsLocked(type)) Offer(i, $"{Name(type)} {holder.GetPrice(type)}", !holder.IsDisabled(type), () => holder.Build(type));
        }
    }

    private void OfferSpecials(TowerScript tower)
    {
        if (tower.Get<SpecialsContainer>() is var specials && Exists(specials))
            for (var i = 0; i < 2; i++)
            {
                var special = i;
                var price = specials.GetLevel(i) < specials.GetMaxLevels(i) ? $"{specials.GetPrice(i)}" : "bought";
                if (!specials.IsLocked(i)) Offer(i, $"{specials.GetTooltipTitle(i)} {price}", !specials.IsDisabled(i), () => specials.Upgrade(special));
            }
        if (tower.IsRecallEnabled()) Offer(Rows - 1, "Sell", true, () => player.RecallTower(tower));
    }

    private static string Name(TowerType type) => type switch
    {
        TowerType.MINIGUN => "Minigun",
        TowerType.LASER => "Laser",
        TowerType.ROCKET => "Rockets",
        _ => "Barracks",
    };

    private void Offer(int row, string text, bool enabled, Action action)
    {
        actions[row] = action;
        labels[row].Text = text;
        buttons[row].Interactable = enabled;
    }
}
