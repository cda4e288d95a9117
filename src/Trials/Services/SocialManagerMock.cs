/*
 * Imitates signing in to a games platform without any network. Login starts a timed routine on a
 * temporary object and returns a future; SignIn completes it, marks the player as signed in, tells
 * the subscribers and removes the object. loginFuture is set only while this is under way.
 */
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>A test version of a games platform. Signing in takes two seconds. Everything that it is told is written to the log.</summary>
internal sealed class SocialManagerMock : ISocialManager
{
    private const float SignInTime = 2;

    private readonly Event<ISocialManager> authenticatedCallback = new();
    private bool authenticated;
    private Future<bool>? loginFuture;

    public IFuture<bool> Login()
    {
        if (authenticated) return new Future<bool> { state = FutureState.Success, result = true };
        // Callers during the two seconds share one future, so there is a single routine and one
        // notification.
        if (loginFuture != null) return loginFuture;
        // The routine needs a component to run on, and this class is none. The object survives a
        // change of scene, so the sign-in isn't lost with it.
        var temporaryObject = new SceneObject("~SocialManagerMock");
        temporaryObject.KeepAcrossScenes();
        var login = loginFuture = new Future<bool>();
        Work.Start(temporaryObject.Add<ServiceBehaviour>(), SignIn(temporaryObject));
        return login;
    }

    public void Logout()
    {
        authenticated = false;
        // Signing out raises the same event as signing in, so subscribers have to ask
        // IsAuthenticated which it was.
        authenticatedCallback.Raise(this);
    }

    public bool IsAuthenticated() => authenticated;

    public void ReportAchievementProgress(string achievementKey, double progress) => Log.Info($"The games platform hears of {achievementKey}: {progress:0} %");

    public void ShowAchievements() => Log.Info("The games platform would show the achievements now");

    public void SubscribeAuthenticationCompleted(Action<ISocialManager> callback) => authenticatedCallback.Add(callback);

    public void UnsubscribeAuthenticationCompleted(Action<ISocialManager> callback) => authenticatedCallback.Remove(callback);

    public bool IsNotificationBannerEnabled() => authenticated;

    public bool CanResetAchievements() => true;

    public void ResetAchievements() { }

    private IEnumerator<Wait> SignIn(SceneObject temporaryObject)
    {
        yield return Wait.RealSeconds(SignInTime);
        (loginFuture!.result, loginFuture.state) = (true, FutureState.Success);
        (loginFuture, authenticated) = (null, true);
        // Raised after the fields are set, so that a subscriber already sees the player as signed
        // in.
        authenticatedCallback.Raise(this);
        temporaryObject.Destroy();
    }
}
