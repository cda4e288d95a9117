using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Command;

/// <summary>The tooltip beside a button. It shows the button's key, and what the button does if there are texts for that.</summary>
public sealed class HotkeyTooltipViewScript : Component
{
    private const float Margin = 8;

    private static readonly Vector2 padding = new(14, 10);

    public Label hotkeyText = null!;
    public Label titleText = null!, descriptionText = null!;

    /// <summary>Why the player can't use the button that he has just tried. It hides all other texts, because he knows the button.</summary>
    public Label refusalText = null!;
    public RectTransform content = null!;

    /// <summary>The width of a tooltip with texts. One that only shows a key has the size from its template.</summary>
    public float textWidth = 280;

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
            ShowRefusal(Localization.GetLocalizedString(shown.obstacleKey));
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
        Appear(title == null ? keySize : ArrangeTexts());
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnCreate() => keySize = content.Size;

    protected override void OnLateFrame() => Follow();

    private void ShowRefusal(string reason)
    {
        hotkeyText.Text = titleText.Text = descriptionText.Text = "";
        refusalText.Text = reason;
        Appear(new Vector2(refusalText.PreferredWidth + 2 * padding.X, keySize.Y));
    }

    private void Appear(Vector2 size)
    {
        content.Size = size;
        content.Pivot = GetPivotPosition(element!.positionAnchor);
        content.AnchoredPosition = element.positionOffset;
        Object.SetActive(true);
        Follow();
    }

    /// <summary>Arranges the texts below each other and returns their total size.</summary>
    private Vector2 ArrangeTexts()
    {
        content.Width = textWidth;
        var y = padding.Y;
        foreach (var line in (ReadOnlySpan<Label>)[titleText, descriptionText])
        {
            line.Rect.AnchoredPosition = new Vector2(0, -y);
            line.Rect.Height = line.Text.Length == 0 ? 0 : line.PreferredHeight;
            y += line.Rect.Height;
        }
        return new Vector2(textWidth, y + padding.Y);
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
