using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Plain buttons for the selected holder, tower or refinery: what can be built or bought there, and to sell it.</summary>
internal sealed class BuildingPanel : Component
{
    private const int Rows = 4;
    private const float Width = 230, RowHeight = 46;
    private const float RadarPrice = 50, RadarRange = 600;

    private static readonly TowerType[] towers = [TowerType.MINIGUN, TowerType.LASER, TowerType.ROCKET, TowerType.GAAR_BARRACKS];

    public GameBackgroundTouchBehaviour selection = null!;
    public ArmyPlayerController player = null!;

    private readonly Button[] buttons = new Button[Rows];
    private readonly Label[] labels = new Label[Rows];
    private readonly Action?[] presses = new Action?[Rows];
    private readonly List<Upgradeable> upgradeables = [];
    private QuickMenuTowerHolderBuildTowerScript[] builds = []; // these from the start on
    private QuickMenuRecallTowerActionBehaviour sale = null!;
    private Image panel = null!;

    protected override void OnStart()
    {
        builds = Array.ConvertAll(towers, type =>
        {
            var build = Object.Add<QuickMenuTowerHolderBuildTowerScript>();
            (build.towerType, build.tooltipLocalizedKey, build.tooltipTitleLocalizedKey) = (type, $"TOOLTIP_TOWER_{type}", $"TOOLTIP_TOWER_{type}_TITLE");
            return build;
        });
        sale = Object.Add<QuickMenuRecallTowerActionBehaviour>();
        panel = Widgets.Panel(Widgets.Canvas("Buildings"), "", 0, 0, Width, Rows * RowHeight + 24);
        panel.Rect.Pin(Vector2.One, new Vector2(-8, -8), new Vector2(Width, Rows * RowHeight + 24));
        for (var i = 0; i < Rows; i++)
        {
            var row = i;
            buttons[i] = Widgets.Button(panel, "-", Tone.Blue, 0, ((Rows - 1) / 2f - i) * RowHeight, Width - 24, RowHeight - 4);
            buttons[i].Clicked.Add(() => presses[row]?.Invoke());
            labels[i] = buttons[i].Object.GetInChildren<Label>()!;
        }
    }

    protected override void OnFrame()
    {
        Array.Clear(presses);
        var selected = selection.Selected;
        if (selected != null)
        {
            if (selected.Get<TowersHolder>() is var holder && Exists(holder)) OfferTowers(holder, selected.Get<TowerHolderActionsConfigurationProvider>());
            if (selected.Get<TowerScript>() is var tower && tower != null) OfferSpecials(tower);
            if (selected.Get<CheckpointArmyStructureScript>() is var refinery && refinery != null) OfferUpgrades(refinery);
        }
        panel.Object.SetActive(Array.Exists(presses, press => press != null));
        for (var i = 0; i < Rows; i++) buttons[i].Object.SetActive(presses[i] != null);
    }

    private void OfferTowers(TowersHolder holder, TowerHolderActionsConfigurationProvider? offered)
    {
        for (var i = 0; i < builds.Length; i++)
        {
            if (Exists(offered) && !offered.GetActionsConfiguration().Exists(action => action.towerType == builds[i].towerType)) continue;
            builds[i].SetTowersHolder(holder);
            Offer(i, builds[i], $"{builds[i].GetTooltipTitle()} {builds[i].GetPrice()}");
        }
    }

    private void OfferSpecials(TowerScript tower)
    {
        if (tower.Get<SpecialsContainer>() is var specials && Exists(specials))
            for (var i = 0; i < 2; i++)
            {
                var special = i;
                var price = specials.GetLevel(i) < specials.GetMaxLevels(i) ? $"{specials.GetPrice(i)}" : "bought";
                if (specials.IsLocked(i)) continue;
                Offer(i, $"{specials.GetTooltipTitle(i)} {price}", !specials.IsDisabled(i), () => specials.Upgrade(special));
            }
        sale.tower = tower;
        Offer(Rows - 1, sale, "Sell");
    }

    private void OfferUpgrades(CheckpointArmyStructureScript refinery)
    {
        upgradeables.Clear();
        refinery.Object.GetAll(upgradeables);
        for (var i = 0; i < upgradeables.Count; i++)
        {
            var upgradeable = upgradeables[i];
            var name = upgradeable is UpgradeableRefineryScript ? "Refinery" : "Shield";
            if (!upgradeable.IsLocked())
                Offer(i, $"{name} {upgradeable.GetLevel()}/{upgradeable.GetMaxLevels()}: {upgradeable.GetPrice()}",
                    upgradeable.CanBeUpgraded(), upgradeable.Upgrade);
        }
        if (refinery.GetArmyRadarCurrentLevel() < refinery.GetArmyRadarMaxLevel() && player.IsUserActionEnabled(UserActions.STRUCTURES_ADDON_RADAR))
            Offer(Rows - 1, $"Radar {RadarPrice}", player.HasEnergy(RadarPrice), () => player.BuildArmyRadar(refinery, RadarPrice, RadarRange));
    }

    /// <summary>There is no menu: these actions don't ask for one.</summary>
    private void Offer(int row, QuickMenuActionBehaviour action, string text)
    {
        if (!action.IsLocked() && action.IsVisible()) Offer(row, text, !action.IsDisabled(), () => action.ActionConfirmed(null!, null!));
    }

    private void Offer(int row, string text, bool enabled, Action press)
    {
        presses[row] = press;
        labels[row].Text = text;
        buttons[row].Interactable = enabled;
    }
}
