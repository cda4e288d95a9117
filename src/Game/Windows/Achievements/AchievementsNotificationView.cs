using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Tells the player what he has achieved, over every scene.</summary>
public abstract class AchievementsNotificationView : Component, IAchievementObserver
{
    private GameManager gameManager = null!;

    /// <summary>Off, it keeps what there is to tell.</summary>
    protected bool isEnable = true;

    /// <summary>A platform may show a banner of its own.</summary>
    protected bool NotificationsEnabled => !gameManager.GetSocialManager().IsNotificationBannerEnabled();

    public abstract void NotifyAchievement(IAchievement achievement);

    public virtual void Enable() => isEnable = true;

    public virtual void Disable() => isEnable = false;

    public virtual SpriteHandle GetSprite(string name) => name.Length == 0 ? default : NamedImage.Find(name);

    // The manager itself makes it, and gets the unfinished one that already has the achievements.
    protected override void OnCreate()
    {
        gameManager = GameManager.GetInstance();
        gameManager.GetAchievements().AddObserver(this);
    }

    protected override void OnDestroy() => gameManager.GetAchievements().RemoveObserver(this);
}
