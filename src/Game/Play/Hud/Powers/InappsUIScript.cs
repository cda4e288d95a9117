using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Hud;

/// <summary>The powers that the player has brought into the stage, with their number of uses, and the drop gun, which is always there.</summary>
public sealed class InappsUIScript : Component, HudAnimationObserver
{
    private const string Dropgun = "power_structure_minitower";

    /// <summary>The positions of the buttons, by slot.</summary>
    public Vector2[] inappPositions = [new(117, 64), new(198, 64), new(279, 64)];

    public Template powerupViewTemplate = null!;
    public PowerDropgunViewScript dropgunPowerView = null!;

    /// <summary>Contains the buttons.</summary>
    public SceneObject model = null!;

    public InappConfigurationDataAsset configuration = null!;

    public List<PowerViewScript> PowerupsViews { get; } = [];

    public bool IsPowersEnabled { get; private set; } = true;

    public bool IsDropgunEnabled { get; private set; } = true;

    /// <summary>Whether the player has used any power of his stock in this battle. It won't come back if he gives up.</summary>
    public bool HasSpentStock => PowerupsViews.Exists(static view => view.HasSpentStock);

    /// <summary>One entry for each slot, with null for an empty one. If there is a stock, each use is taken from it.</summary>
    public void Configure(List<Power?> powers, SavegamePowers? stock = null)
    {
        if (powers.Count > PowerupsViews.Count) Log.Warning($"{powers.Count} powers are selected for {PowerupsViews.Count} slots", this);
        for (var i = 0; i < PowerupsViews.Count; i++)
        {
            var (view, power) = (PowerupsViews[i], powers.ElementAtOrDefault(i));
            if (power == null || GetData(power) is not { } data) view.Unequip();
            else
            {
                view.Equip(data, power.count, stock);
                Explain(view, data.inappConfigurationKey.ToUpperInvariant());
                view.Open();
            }
        }
        OpenDropgun();
    }

    /// <summary>The looks and the logic of the powers, for stages that cast some of their own.</summary>
    public InappConfigurationDataAsset GetConfiguration() => configuration;

    /// <summary>Also applies when the bar is shown again later.</summary>
    public void SetPowersEnabled(bool enabled)
    {
        IsPowersEnabled = enabled;
        if (enabled) OpenPowers();
        else ClosePowers();
    }

    public void SetDropgunEnabled(bool enabled)
    {
        IsDropgunEnabled = enabled;
        if (enabled) OpenDropgun();
        else CloseDropgun();
    }

    /// <summary>For players who have yet to get it.</summary>
    public void PostponeDropgun()
    {
        SetDropgunEnabled(false);
        dropgunPowerView.LockReason = LockReasons.NotYet;
    }

    public void OpenPowers()
    {
        foreach (var view in PowerupsViews) view.Open();
    }

    public void ClosePowers()
    {
        foreach (var view in PowerupsViews) view.Close();
    }

    public void OpenDropgun() => dropgunPowerView.Open();

    public void CloseDropgun() => dropgunPowerView.Close();

    /// <summary>Null if there is no such slot.</summary>
    public PowerViewScript? GetPowerView(int index) => index < PowerupsViews.Count ? PowerupsViews[index] : null;

    public PowerDropgunViewScript GetDropgunPower() => dropgunPowerView;

    public void OnShowStarted()
    {
        if (IsPowersEnabled) OpenPowers();
        if (IsDropgunEnabled) OpenDropgun();
    }

    public void OnShowCompleted() { }

    public void OnHideCompleted() { }

    public void OnHideStarted() { }

    protected override void OnCreate()
    {
        foreach (var position in inappPositions)
        {
            var view = powerupViewTemplate.Instantiate(model);
            view.Name = "PowerView";
            RectTransform.Of(view).AnchoredPosition = position;
            view.Get<HotkeyViewElementScript>()?.actionName = HotkeyActionName.Power1 + PowerupsViews.Count;
            PowerupsViews.Add(view.Get<PowerViewScript>()!);
            PowerupsViews[^1].Unequip();
        }
        dropgunPowerView.Equip(configuration.GetConfiguration(Dropgun)!);
    }

    private static void Explain(PowerViewScript view, string power)
    {
        if (view.Get<HotkeyViewElementScript>() is { } sign)
            (sign.titleKey, sign.descriptionKey) = ($"STORE_TITLE_{power}", $"STORE_DESCRIPTION_{power}");
    }

    private InappConfigurationData? GetData(Power power)
    {
        if (string.IsNullOrEmpty(power.powerKey)) return null;
        var data = power.count < 0 ? null : configuration.GetConfiguration(power.powerKey);
        if (data == null) Log.Warning($"Nobody can use {power.count} of the power \"{power.powerKey}\"", this);
        return data;
    }
}
