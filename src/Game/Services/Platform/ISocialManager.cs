using Quellmarch.Engine;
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

/// <summary>Takes its place where there is no such platform: nobody can sign in, and nothing is shown.</summary>
public sealed class SocialManagerMock : ISocialManager
{
    private readonly Event<ISocialManager> authenticationCompleted = new();

    public IFuture<bool> Login()
    {
        authenticationCompleted.Raise(this);
        return new Future<bool> { state = FutureState.Failure };
    }

    public void Logout() { }
    public bool IsAuthenticated() => false;
    public void ReportAchievementProgress(string achievementKey, double progress) { }
    public void ShowAchievements() { }
    public void SubscribeAuthenticationCompleted(Action<ISocialManager> callback) => authenticationCompleted.Add(callback);
    public void UnsubscribeAuthenticationCompleted(Action<ISocialManager> callback) => authenticationCompleted.Remove(callback);
    public bool IsNotificationBannerEnabled() => false;
    public bool CanResetAchievements() => false;
    public void ResetAchievements() { }
}
