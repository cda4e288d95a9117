using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The tooltip, which describes the upgrade below the pointer or, if there is none, the selected one.</summary>
public sealed partial class UpgradesViewScript
{
    /// <summary>The distance between the centers of an upgrade and its tooltip.</summary>
    public float tooltipHorizontalOffset = 270;

    private const float NextLevelDelay = 0.7f, ScrollSeconds = 0.3f, TooltipDrop = 5;
    private const string LockedForStage = "LOCKED_FOR_STAGE", Locked = "LOCKED", TooExpensive = "NOT_ENOUGH_TECHPOINTS";

    [NameOf("text")] private const string Or = "UPGRADES_OR";

    private UpgradeTooltipScript tooltip = null!;
    private UpgradesSkillTreeButtonScript? hovered, explained;
    private UpgradeNumbers? numbers;
    private int showTooltipTweenId;

    /// <summary>Each obstacle has a text that says how to overcome it.</summary>
    public static IReadOnlyList<string> Obstacles { get; } = [LockedForStage, Locked, TooExpensive];

    private void CreateTooltip()
    {
        tooltip = tooltipTemplate.Instantiate().GetInChildren<UpgradeTooltipScript>(includeInactive: true)!;
        tooltip.Transform.SetParent(Transform);
        tooltip.Object.SetActive(false);
    }

    private void TellOfPointer(UpgradesSkillTreeButtonScript button)
    {
        if (button.Get<RestingPointerScript>() is not RestingPointerScript pointer) return;
        pointer.Rested.Add(() =>
        {
            hovered = button;
            ShowTooltip();
        });
        pointer.Left.Add(() =>
        {
            if (hovered == button) hovered = null;
            ShowTooltip();
        });
    }

    private void ShowTooltip()
    {
        var shown = hovered != null ? hovered : selectedUpgradeButton != null && selectedUpgradeButton.IsSelected() ? selectedUpgradeButton : null;
        if (shown != null && IsOpen()) ShowTooltip(shown);
        else HideTooltip();
    }

    private void ShowTooltip(UpgradesSkillTreeButtonScript button)
    {
        var x = button.Transform.Position.X;
        var shift = Math.Max(refLeft.Transform.Position.X - x, 0) + Math.Min(refRight.Transform.Position.X - x, 0);
        if (shift != 0) Tween.Move(content.Object, content.Transform.ToWorld(new Vector3(shift, 0, 0)), ScrollSeconds).Ease(Easing.CubicOut);

        var isLeft = x < refMiddle.Transform.Position.X;
        var place = button.Transform.ToWorld(new Vector3(shift + (isLeft ? tooltipHorizontalOffset : -tooltipHorizontalOffset), -TooltipDrop, 0));
        Work.Cancel(showTooltipTweenId);
        if (shift == 0) Explain(button, isLeft, place);
        else showTooltipTweenId = Work.Call(this, ScrollSeconds, () => Explain(button, isLeft, place));
    }

    private void Explain(UpgradesSkillTreeButtonScript button, bool isLeft, Vector3 place)
    {
        var upgrade = button.UpgradeInfo!;
        var isNew = explained != button || !tooltip.IsShowing;
        if (isNew)
        {
            explained = button;
            tooltip.Explain(button.Object);
            tooltip.SetPosition(place with { Z = 0 });
            var texts = new Dictionary<string, string>
            {
                ["relativePosition"] = isLeft ? "right" : "left",
                ["relativeHorizontalPosition"] = button.Transform.Position.Y < refMiddle.Transform.Position.Y ? "bottom" : "top",
            };
            AddObstacle(texts, upgrade);
            (numbers ??= UpgradeNumbers.Load()).AddTo(texts, upgrade.key, upgrade.level);
            tooltip.Show(TooltipData.GetUpgradesTooltipData(upgrade.key, upgrade.level, texts));
        }
        tooltip.ShowLevels(button);
    }

    /// <summary>Adds the reason why the next level can't be bought now.</summary>
    private void AddObstacle(Dictionary<string, string> texts, UpgradeInfo upgrade)
    {
        var missing = upgrade.cost - Game.GetCurrency().GetTechpoints();
        texts["UnlockStage"] = upgrade.unlockStage.ToString(CultureInfo.InvariantCulture);
        texts["Needed"] = string.Join(Localization.GetLocalizedString(Or), (upgrade.dependencies ?? []).Select(key => upgradeTreeButtons[key].UpgradeInfo!.name));
        texts["Missing"] = missing.ToString(CultureInfo.InvariantCulture);
        if (upgradesManager.IsUpgradeLocked(upgrade)) texts["lockedKey"] = upgradesManager.IsUpgradeLockedForStage(upgrade) ? LockedForStage : Locked;
        else if (missing > 0 && upgrade.level < upgrade.maxLevel) texts["lockedKey"] = TooExpensive;
    }

    private void HideTooltip()
    {
        Work.Cancel(showTooltipTweenId);
        explained = null;
        tooltip.Hide();
    }
}
