using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Command;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>A card about something new. Clicks go through it for a moment after it has begun to slide in.</summary>
[Requires(typeof(CanvasGroup))]
public sealed class SecondaryNotificationViewScript : Component
{
    public Image icon = null!;
    public NamedImage background = null!;
    public NamedImage alertTypeImage = null!;
    public Button button = null!;

    /// <summary>One for the player's own side and one for enemies.</summary>
    [NameOf("sprite")] public List<string> backgroundSprites = [];

    /// <summary>For enemies, for the player's units and towers, and for everything else.</summary>
    [NameOf("sprite")] public List<string> alertSprites = [];

    [Plays("Hide"), Plays("Show", Awaits = nameof(OnShowCompleted))] public StateAnimator animator = null!;
    [NameOf("sound")] public string notificationSoundName = "";

    private readonly ClickTiming clicks = new();
    private CanvasGroup group = null!;
    private AudioHandlerSoundGroup notificationSound = null!;
    private Action<SecondaryNotificationViewScript>? onClickCallback;
    private SecondaryNotification notification;
    [PerUse] private bool showed, hiding;

    /// <summary>False while clicks still go through it.</summary>
    public bool CanBeClicked => clicks.IsMeant;

    public SecondaryNotification GetNotificationInfo() => notification;

    /// <summary>If the card is already visible, only its pictures change.</summary>
    public void Show(SecondaryNotification notification, Action<SecondaryNotificationViewScript> callback)
    {
        (this.notification, onClickCallback) = (notification, callback);
        var about = notification.configuration;
        icon.Sprite = about.icon;
        background.Show(backgroundSprites[about.IsEnemyNotification ? 1 : 0]);
        alertTypeImage.Show(alertSprites[about.IsEnemyNotification ? 0 : about.IsUnitNotification || about.IsTowerNotification ? 1 : 2]);
        button.Get<HotkeyViewElementScript>()?.titleKey = about.localizationKey + "_TITLE";
        if (showed || hiding) return;
        clicks.Restart();
        animator.Play("Show");
        notificationSound.Play();
    }

    // Called by the animator.
    public void OnShowCompleted() => showed = true;

    protected override void OnCreate()
    {
        group = Get<CanvasGroup>()!;
        notificationSound = new AudioHandlerSoundGroup(notificationSoundName);
        button.Clicked.Add(OnClick);
    }

    protected override void OnFrame()
    {
        clicks.Update(isSeen: true);
        group.BlocksPointer = clicks.IsMeant;
    }

    private void OnClick()
    {
        if (hiding) return;
        hiding = true;
        animator.Play("Hide", 0);
        onClickCallback?.Invoke(this);
        UniqueGameObjects.GetGameBackgroundTouch()?.UnselectObject(); // not before the battle rests: what is selected then comes back afterwards
    }
}
