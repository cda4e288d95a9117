namespace Quellmarch.Services;

/// <summary>Used when there is no games platform: signing in always fails, and nothing is displayed.</summary>
public sealed class NullSocialManager : ISocialManager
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
