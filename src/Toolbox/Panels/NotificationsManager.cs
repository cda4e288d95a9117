using Quellmarch.Engine.Content;

namespace Quellmarch.Toolbox;

/// <summary>Shows up to three boxes below each other. A fourth one covers the first.</summary>
public sealed class NotificationsManager
{
    private const int Slots = 3;
    private const float SlotHeight = 80;

    private readonly NotificationTextScript?[] taken = new NotificationTextScript?[Slots];

    /// <summary>Null if there is no HUD.</summary>
    public NotificationTextScript? ShowNotification(string title, string description, string icon, string attributes)
    {
        var canvas = UniqueGameObjects.GetGameCanvas();
        if (canvas == null || Assets.LoadTemplate("developer/hud/NotificationPopup") is not { } template) return null;
        var o = template.Instantiate();
        o.Transform.SetParent(canvas.Transform, keepWorld: false);
        var box = o.Get<NotificationTextScript>()!;
        box.SetDescription(title, description);
        box.SetIcon(icon, attributes);
        var slot = Math.Max(0, Array.FindIndex(taken, static other => other == null));
        taken[slot] = box;
        box.EventHide.Add(Free);
        box.Show(new Vector2(0, -slot * SlotHeight));
        return box;
    }

    private void Free(NotificationTextScript box)
    {
        var slot = Array.IndexOf(taken, box);
        if (slot >= 0) taken[slot] = null;
    }
}
