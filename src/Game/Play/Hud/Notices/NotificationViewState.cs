namespace Quellmarch.Hud;

public enum NotificationViewState
{
    Visible = 0,
    Showing = 1,
    Hidden = 2,
    Hiding = 3,
}
