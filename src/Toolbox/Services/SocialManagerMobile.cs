using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>A games platform as available to programs. Its answers arrive later, between two frames.</summary>
public interface IGamesPlatform
{
    bool IsAuthenticated { get; }

    /// <summary>The callback receives whether it worked, and the platform's own message.</summary>
    void Authenticate(Action<bool, string> completed);
    void SignOut();
    void ReportProgress(string id, double progress, Action<bool> completed);
    void ShowAchievements();
}

/// <summary>Signs the player in to a real platform and remembers this choice. Simultaneous requests share one attempt.</summary>
public sealed class SocialManagerMobile(IGameManager gameManager, IGamesPlatform platform, SocialKeyMapper achievementIds) : ISocialManager
{
    private readonly Event<ISocialManager> authenticationCompleted = new();
    private readonly ILog<SocialManagerMobile> logger = new EngineLog<SocialManagerMobile>();
    private Future<bool>? loginFuture;

    public IFuture<bool> Login()
    {
        if (IsAuthenticated()) return new Future<bool> { state = FutureState.Success, result = true };
        if (loginFuture != null) return loginFuture;
        var login = loginFuture = new Future<bool>();
        platform.Authenticate(OnAuthenticated);
        return login;
    }

    public void Logout()
    {
        if (!IsAuthenticated()) return;
        platform.SignOut();
        gameManager.UserSettings.SocialAutoLogin = false;
    }

    public bool IsAuthenticated() => platform.IsAuthenticated;

    public void ReportAchievementProgress(string achievementKey, double progress)
    {
        if (achievementIds.GetId(achievementKey) is not { Length: > 0 } id)
            logger.LogError($"Achievement id {achievementKey} not configured for current platform");
        else if (progress > 0)
            platform.ReportProgress(id, progress, worked =>
            {
                if (!worked) logger.LogError($"Failed to report achievement progress {id}");
            });
    }

    public void ShowAchievements() => platform.ShowAchievements();

    public void SubscribeAuthenticationCompleted(Action<ISocialManager> callback) => authenticationCompleted.Add(callback);

    public void UnsubscribeAuthenticationCompleted(Action<ISocialManager> callback) => authenticationCompleted.Remove(callback);

    public bool IsNotificationBannerEnabled() => IsAuthenticated();

    public bool CanResetAchievements() => false;

    public void ResetAchievements() { }

    private void OnAuthenticated(bool worked, string status)
    {
        if (worked) gameManager.UserSettings.SocialAutoLogin = true;
        else logger.LogError($"Failed to authenticate, statuscode {status}");
        if (loginFuture != null) (loginFuture.result, loginFuture.state) = (worked, worked ? FutureState.Success : FutureState.Failure);
        authenticationCompleted.Raise(this);
        loginFuture = null;
    }
}
