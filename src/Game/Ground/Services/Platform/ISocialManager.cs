namespace Quellmarch.Services;

/// <summary>The games platform of a system, where players sign in and friends can see their achievements.</summary>
public interface ISocialManager
{
    IFuture<bool> Login();
    void Logout();
    bool IsAuthenticated();

    /// <summary>In percent; 100 completes the achievement.</summary>
    void ReportAchievementProgress(string achievementKey, double progress);
    void ShowAchievements();

    /// <summary>The callback runs after every attempt to sign in, successful or not.</summary>
    void SubscribeAuthenticationCompleted(Action<ISocialManager> callback);
    void UnsubscribeAuthenticationCompleted(Action<ISocialManager> callback);

    /// <summary>Whether the platform announces completed achievements itself, so that the game doesn't have to.</summary>
    bool IsNotificationBannerEnabled();
    bool CanResetAchievements();
    void ResetAchievements();
}
