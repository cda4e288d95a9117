using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The window with an explanation: a picture, a description and some features. The battle continues when the player closes it.</summary>
public class PauseNotificationImplScript : Component, PauseNotificationView
{
    /// <summary>Contains everything visible. Switched off until it is shown.</summary>
    public SceneObject notificationObject = null!;

    /// <summary>Plays "Show" and "Hide", even during a pause.</summary>
    [Plays("Show", "Hide")] public StateAnimator animator = null!;
    public Button closeButton = null!;

    /// <summary>The picture is centered in it. It is also the picture's maximum size.</summary>
    public Image iconImage = null!;
    public float largestIconScale = 2.7f;

    public NamedImage? badgeImage;

    /// <summary>For tutorials, units and enemies. For all others, the window's badge doesn't change.</summary>
    [NameOf("sprite")] public List<string> badgeSprites = [];

    public Label title = null!;
    public Label description = null!;
    public Label? iconText;

    /// <summary>The row for each feature, and its text.</summary>
    public List<SceneObject> featureObjects = [];
    public List<Label> featureTexts = [];

    private EscapeTaker escape = null!;
    private bool isOpen;

    public Event<PauseNotificationView> EventOnHide { get; } = new();

    public NotificationData? NotificationData { get; private set; }

    public virtual void Show(NotificationData notificationData)
    {
        NotificationData = notificationData;
        notificationObject.SetActive(true);
        ConfigureData(notificationData);
        animator.Play("Show", 0);
        isOpen = escape.Enabled = true;
        GamePause.Instance.Pause();
    }

    /// <summary>Closes the window. Only works once.</summary>
    public void OnTap()
    {
        if (!isOpen) return;
        isOpen = escape.Enabled = false;
        animator.Play("Hide", 0);
        GamePause.Instance.Resume();
    }

    // Called by the animator.
    public void OnNotificationHide()
    {
        EventOnHide.Raise(this);
        notificationObject.SetActive(false);
    }

    protected virtual void ConfigureData(NotificationData data)
    {
        var about = data.configuration;
        ShowIcon(about);
        var badge = about.IsTutorialNotification ? 0 : about.IsUnitNotification ? 1 : about.IsEnemyNotification ? 2 : -1;
        if (badgeImage != null && badge >= 0) badgeImage.Show(badgeSprites[badge]);
        if (iconText != null) iconText.SetLocalizedText(data.GetIconText() ?? "");
        title.SetLocalizedText(data.GetTitleText());
        description.SetLocalizedText(data.GetDescriptionText());
        for (var i = 0; i < featureObjects.Count; i++)
        {
            var text = data.GetFeatureText(i + 1);
            featureObjects[i].SetActive(!string.IsNullOrEmpty(text));
            featureTexts[i].SetLocalizedText(text ?? "");
        }
    }

    protected override void OnCreate()
    {
        notificationObject.SetActive(false);
        closeButton.Clicked.Add(OnTap);
        escape = Object.Add<EscapeTaker>();
        escape.Enabled = false;
        escape.Taken.Add(OnTap);
    }

    /// <summary>If the player leaves the stage in the meantime, the pause has to end.</summary>
    protected override void OnDestroy()
    {
        if (isOpen) GamePause.Instance.Resume();
    }

    /// <summary>
    /// The pictures of units aren't centered in their frames, so the painted part is moved to the center and scaled to fill the frame.
    /// </summary>
    private void ShowIcon(SecondaryNotificationConfigurationData about)
    {
        iconImage.Enabled = about.bigIcon.IsSet;
        if (!about.bigIcon.IsSet) return;
        var picture = about.bigIcon.GetSpriteDefinition();
        var room = iconImage.Rect.Outer!.Size;
        var scale = Math.Min(largestIconScale, Math.Min(room.X / picture.Area.Width, room.Y / picture.Area.Height));
        iconImage.Sprite = about.bigIcon;
        iconImage.Rect.Size = picture.FullArea.Size * scale;
        iconImage.Rect.AnchoredPosition = (picture.FullArea.Center - picture.Area.Center) * scale;
    }
}
