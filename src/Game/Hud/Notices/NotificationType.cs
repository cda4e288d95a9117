namespace Quellmarch.Hud;

public enum NotificationType
{
    None = 0,
}
