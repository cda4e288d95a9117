using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Command;

/// <summary>The tooltip beside a button. It shows the button's key, and what the button does if there are texts for that.</summary>
public sealed class HotkeyTooltipViewScript : Component
{
    private const float Margin = 8;

    public Label hotkeyText = null!;
    public Label titleText = null!, descriptionText = null!;

    /// <summary>Why the player can't use the button that he has just tried. It hides all other texts, because he knows the button.</summary>
    public Label refusalText = null!;

    public LayoutGroup lines = null!;

    /// <summary>As large as the lines. If it only shows a key, it has the size from its template.</summary>
    public RectTransform content = null!;

    private HotkeyViewElementScript? element;
    private Vector2 keySize;

    /// <summary>True if it explains a thing on the battlefield, not a button.</summary>
    public bool IsOnBattlefield => element is { Exists: true, reach: > 0 };

    public static Vector2 GetPivotPosition(HotkeyTooltipPivot anchor) => anchor switch
    {
        HotkeyTooltipPivot.BOTTOM_CENTER => new Vector2(0.5f, 0),
        HotkeyTooltipPivot.BOTTOM_LEFT => Vector2.Zero,
        HotkeyTooltipPivot.TOP_CENTER => new Vector2(0.5f, 1),
        _ => new Vector2(0.5f),
    };

    /// <summary>An empty key isn't shown.</summary>
    public void Show(string key, HotkeyViewElementScript shown)
    {
        element = shown;
        refusalText.Text = "";
        if (shown.IsRefused)
        {
            ShowRefusal(Localization.GetLocalizedString(shown.RefusalKey));
            return;
        }
        var title = Localization.GetLocalizedString(shown.titleKey, null);
        var (description, obstacle) = (Localization.GetLocalizedString(shown.descriptionKey, null), Localization.GetLocalizedString(shown.obstacleKey, null));
        if (title == null && key.Length == 0)
        {
            Hide();
            return;
        }
        hotkeyText.Text = title == null ? key : "";
        titleText.Text = title == null || key.Length == 0 ? title ?? "" : $"{title} ({key})";
        descriptionText.Text = title == null ? "" : string.Join('\n', new[] { description, obstacle }.Where(static line => line != null));
        lines.Arrange();
        Appear(title == null ? keySize : RectTransform.Of(lines.Object).Size);
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnCreate() => keySize = content.Size;

    protected override void OnLateFrame() => Follow();

    private void ShowRefusal(string reason)
    {
        hotkeyText.Text = titleText.Text = descriptionText.Text = "";
        refusalText.Text = reason;
        Appear(new Vector2(refusalText.PreferredWidth + lines.Padding.X + lines.Padding.Z, keySize.Y));
    }

    private void Appear(Vector2 size)
    {
        content.Size = size;
        content.Pivot = GetPivotPosition(element!.positionAnchor);
        content.AnchoredPosition = element.positionOffset;
        Object.SetActive(true);
        Follow();
    }

    /// <summary>Keeps the tooltip beside its button, and always inside the screen. Without room above the button, it is below.</summary>
    private void Follow()
    {
        if (element == null) return;
        var place = element.PlaceOnScreen;
        var left = place.X + content.AnchoredPosition.X - content.Pivot.X * content.Width;
        place.X += Math.Clamp(left, Margin, Math.Max(Margin, Screen.Width - content.Width - Margin)) - left;
        var bottom = place.Y + content.AnchoredPosition.Y - content.Pivot.Y * content.Height;
        if (bottom + content.Height > Screen.Height) place.Y -= 2 * content.AnchoredPosition.Y + (1 - 2 * content.Pivot.Y) * content.Height;
        Transform.Position = place;
    }
}
