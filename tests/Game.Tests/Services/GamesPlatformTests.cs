using Quellmarch.Engine.Content;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Services;

/// <summary>Signing in to a games platform, and which achievements it is told about.</summary>
public sealed class GamesPlatformTests : IGamesPlatform, IDisposable
{
    private readonly List<string> reported = [];
    private readonly SocialManagerMobile manager;
    private Action<bool, string>? answer;
    private int requests;
    private bool isSignedIn;

    public GamesPlatformTests()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        var identifiers = new SocialKeyMapper();
        foreach (var definition in Game.GetAchievements().GetDefinitions()) identifiers.map[definition.id] = $"id of {definition.id}";
        manager = new SocialManagerMobile(Game, this, identifiers);
        Game.SetSocialManager(manager);
    }

    bool IGamesPlatform.IsAuthenticated => isSignedIn;

    private static GameManager Game => GameManager.GetInstance();

    public void Dispose() => GameLoop.Reset();

    void IGamesPlatform.Authenticate(Action<bool, string> completed) => (answer, requests) = (completed, requests + 1);

    void IGamesPlatform.SignOut() => isSignedIn = false;

    void IGamesPlatform.ReportProgress(string id, double progress, Action<bool> completed) => reported.Add($"{id}: {progress:0}");

    void IGamesPlatform.ShowAchievements() { }

    [Fact]
    public void All_who_ask_meanwhile_share_one_request_and_its_end()
    {
        var (first, second) = (manager.Login(), manager.Login());
        Assert.Equal((FutureState.Processing, 1), (first.State, requests));
        Answer(worked: false);
        Assert.Equal((FutureState.Failure, FutureState.Failure), (first.State, second.State));
        Assert.Equal((FutureState.Processing, 2), (manager.Login().State, requests));
    }

    [Fact]
    public void It_hears_of_all_progress_at_the_sign_in_and_then_of_what_is_completed()
    {
        var kills = Get(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_1);
        kills.IncrementProgress(kills.AchievementDefinition.GetTotal() / 2);
        Get(AchievementsIdentifiers.ACHIEVEMENT_COMPLETE_STAGE_1).Complete();
        Assert.Empty(reported);

        manager.Login();
        Answer(worked: true);
        Assert.Equal(["id of COMPLETE_STAGE_1: 100", "id of KILL_ENEMIES_1: 50"], reported);

        kills.IncrementProgress(1);
        Assert.Equal(2, reported.Count);
        kills.Complete();
        Assert.Equal("id of KILL_ENEMIES_1: 100", Assert.Single(reported.Skip(2)));
    }

    private static IAchievement Get(string id) => Game.GetAchievements().GetAchievement(id)!;

    private void Answer(bool worked)
    {
        isSignedIn = worked;
        answer!(worked, "");
    }
}
