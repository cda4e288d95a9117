using Quellmarch.Foundation;

namespace Quellmarch.Services;

/// <summary>The games platform of a system, where a player signs in and friends see his achievements.</summary>
public interface ISocialManager
{
    IFuture<bool> Login();
    void Logout();
    bool IsAuthenticated();

    /// <summary>In percent; 100 completes it.</summary>
    void ReportAchievementProgress(string achievementKey, double progress);
    void ShowAchievements();

    /// <summary>The callback runs after every attempt to sign in, whatever came of it.</summary>
    void SubscribeAuthenticationCompleted(Action<ISocialManager> callback);
    void UnsubscribeAuthenticationCompleted(Action<ISocialManager> callback);

    /// <summary>The platform itself shows completed achievements, so the game doesn't.</summary>
    bool IsNotificationBannerEnabled();
    bool CanResetAchievements();
    void ResetAchievements();
}
