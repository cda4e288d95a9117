using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Announces the player's completed achievements in every scene.</summary>
public abstract class AchievementsNotificationView : Component, IAchievementObserver
{
    private GameManager gameManager = null!;

    /// <summary>While false, it stores the announcements for later.</summary>
    protected bool isEnable = true;

    /// <summary>False if the platform shows its own banners.</summary>
    protected bool NotificationsEnabled => !gameManager.GetSocialManager().IsNotificationBannerEnabled();

    public abstract void NotifyAchievement(IAchievement achievement);

    public virtual void Enable() => isEnable = true;

    public virtual void Disable() => isEnable = false;

    public virtual SpriteHandle GetSprite(string name) => name.Length == 0 ? default : NamedImage.Find(name);

    // This is created by the game manager itself. At that time the manager isn't finished, but already has the achievements.
    protected override void OnCreate()
    {
        gameManager = GameManager.GetInstance();
        gameManager.GetAchievements().AddObserver(this);
    }

    protected override void OnDestroy() => gameManager.GetAchievements().RemoveObserver(this);
}
