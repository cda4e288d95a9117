using Quellmarch.Engine;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>What lies over the campaign map and makes room for windows.</summary>
public interface HudView : IEngineObject
{
    void Show();
    void Hide();
    void HideInstantly();
    void RegisterCallbacks(Action<HudView> shown, Action<HudView> hidden);
    void ShowCurrencyPanel();
    void HideCurrencyPanel();
    bool IsBottomHudVisible { get; }
    void ShowTooltip(MessageTooltipData data);
}

/// <summary>A part of the lower panel that wants to know when the panel comes.</summary>
public interface LevelSelectHudElement : IEngineObject
{
    void OnShowStarted();
}
