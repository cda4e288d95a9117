using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>An explanation with a large picture, which can have labels.</summary>
public sealed class PauseTutorialNotificationScript : PauseNotificationScript
{
    public RectTransform labelsContainer = null!;
    public Image polaroidImage = null!;

    /// <summary>The glow of the picture.</summary>
    public Image polaroidBloomImage = null!;

    public override void Show(NotificationData notificationData)
    {
        base.Show(notificationData);
        ShowPicture(polaroidImage);
        ShowPicture(polaroidBloomImage);
        if (notificationData is not TutorialNotificationData { labelsPanelTemplate: var template } || template == null) return;
        var labels = template.Instantiate();
        labels.Transform.SetParent(labelsContainer.Transform, keepWorld: false);
        RectTransform.Of(labels).AnchoredPosition = Vector2.Zero;
    }

    /// <summary>The painted part is in the center, even if its margins are uneven.</summary>
    private void ShowPicture(Image image)
    {
        var picture = NotificationData!.configuration.bigIcon;
        image.Enabled = picture.IsSet;
        if (!picture.IsSet) return;
        image.Sprite = picture;
        image.SetNativeSize();
        var shown = picture.GetSpriteDefinition();
        image.Rect.Pivot = (shown.Area.Center - shown.FullArea.Position) / shown.FullArea.Size;
    }
}
