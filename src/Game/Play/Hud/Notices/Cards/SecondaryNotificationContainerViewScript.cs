using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>The column of cards. They appear one after the other, with the oldest at the top.</summary>
[Requires(typeof(HudAnimationScript))]
public sealed class SecondaryNotificationContainerViewScript : Component, SecondaryNotificationContainerView, HudAnimationObserver
{
    private const float ReleaseDelay = 0.1f, NextDelay = 0.5f, MoveUpTime = 0.2f; // seconds

    public int maxVisibleNotifications = 5;
    public RectTransform container = null!;
    public Template notificationViewTemplate = null!;

    /// <summary>The distance from one card to the next.</summary>
    public float spacing = 88;

    private readonly List<Waiting> queuedNotifications = [];
    private readonly List<SecondaryNotificationViewScript> cards = [];
    private HudAnimationScript hudAnimation = null!;
    private Action<SecondaryNotification>? onClickHandler, onShownHandler;
    private int visibleNotificationCount; // includes cards whose place isn't free yet

    public void ConfigureHandler(Action<SecondaryNotification> onClick, Action<SecondaryNotification> onShown) =>
        (onClickHandler, onShownHandler) = (onClick, onShown);

    public void AddNotification(SecondaryNotification notification, float delay)
    {
        if (queuedNotifications.Exists(waiting => waiting.Notification.id == notification.id)) return;
        if (!cards.Exists(card => card.GetNotificationInfo().id == notification.id)) queuedNotifications.Add(new Waiting(notification) { Delay = delay });
    }

    public void OnShowStarted()
    {
        foreach (var card in cards) card.Show(card.GetNotificationInfo(), OnNotificationClick);
    }

    public void OnShowCompleted() { }
    public void OnHideStarted() { }
    public void OnHideCompleted() { }

    protected override void OnCreate() => hudAnimation = Get<HudAnimationScript>()!;

    protected override void OnFrame()
    {
        for (var i = 0; i < queuedNotifications.Count; i++)
        {
            var waiting = queuedNotifications[i];
            waiting.Delay -= Time.Delta;
            if (waiting.Delay > 0 || visibleNotificationCount >= maxVisibleNotifications || hudAnimation.IsHidden) continue;
            queuedNotifications.RemoveAt(i);
            ShowCard(waiting.Notification);
            return;
        }
    }

    private void ShowCard(SecondaryNotification notification)
    {
        var o = PoolManager.Spawn(notificationViewTemplate);
        if (o == null) return;
        var card = o.Get<SecondaryNotificationViewScript>()!;
        o.Transform.SetParent(container.Transform, keepWorld: false);
        o.Transform.LocalScale = Vector3.One;
        RectTransform.Of(o).AnchoredPosition = PlaceOf(cards.Count);
        cards.Add(card);
        visibleNotificationCount++;
        hudAnimation.PreserveAnimator(card.animator);
        card.Show(notification, OnNotificationClick);
        onShownHandler?.Invoke(notification);
    }

    private Vector2 PlaceOf(int index) => new(0, -index * spacing);

    private void OnNotificationClick(SecondaryNotificationViewScript card) => Work.Start(this, DelayedDestroy(card));

    /// <summary>Uses game time, so that the card keeps its place while the player reads the explanation.</summary>
    private IEnumerator<Wait> DelayedDestroy(SecondaryNotificationViewScript card)
    {
        if (!cards.Contains(card)) yield break;
        onClickHandler?.Invoke(card.GetNotificationInfo());
        yield return Wait.Seconds(ReleaseDelay);
        hudAnimation.ExpireAnimator(card.animator);
        PoolManager.ReturnToPoolOrDestroy(card.Object);
        cards.Remove(card);
        for (var i = 0; i < cards.Count; i++)
            Tween.MoveLocalY(cards[i].Object, PlaceOf(i).Y, MoveUpTime).On(RectTransform.Of(cards[i].Object)).Ease(Easing.QuadOut);
        yield return Wait.Seconds(NextDelay);
        visibleNotificationCount--;
    }

    private sealed class Waiting(SecondaryNotification notification)
    {
        public SecondaryNotification Notification { get; } = notification;

        /// <summary>The remaining seconds.</summary>
        public float Delay { get; set; }
    }
}
