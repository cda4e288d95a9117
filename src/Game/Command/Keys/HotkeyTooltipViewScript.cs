using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Command;

/// <summary>The small sign with a key beside a button.</summary>
public sealed class HotkeyTooltipViewScript : Component
{
    public Label hotkeyText = null!;
    public RectTransform content = null!;

    private HotkeyViewElementScript? element;

    public static Vector2 GetPivotPosition(HotkeyTooltipPivot anchor) => anchor switch
    {
        HotkeyTooltipPivot.BOTTOM_CENTER => new Vector2(0.5f, 0),
        HotkeyTooltipPivot.BOTTOM_LEFT => Vector2.Zero,
        HotkeyTooltipPivot.TOP_CENTER => new Vector2(0.5f, 1),
        _ => new Vector2(0.5f),
    };

    public void Show(HotkeyConfig binding, HotkeyViewElementScript shown)
    {
        element = shown;
        hotkeyText.Text = HotkeyMapConfiguration.GetKeyName(binding.keyCode);
        content.Pivot = GetPivotPosition(shown.positionAnchor);
        content.AnchoredPosition = shown.positionOffset;
        Object.SetActive(true);
        Follow();
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (element != null) Transform.Position = element.Transform.Position;
    }
}
