using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The panels on the campaign map, which make room for windows.</summary>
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

/// <summary>A part of the lower panel that needs to know when the panel appears.</summary>
public interface LevelSelectHudElement : IEngineObject
{
    void OnShowStarted();
}
