using Quellmarch.Engine;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>What lies over the campaign map and makes room for windows.</summary>
public interface HudView : IEngineObject
{
    void Show();
    void Hide();
    void HideInstantly();
    bool IsBottomHudVisible { get; }
    void ShowTooltip(MessageTooltipData data);
}
