using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Tests;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Services;

/// <summary>How the game handles answers from the servers for the age of consent and for news.</summary>
public sealed class ServerAnswersTests : IDisposable
{
    private readonly TestServer server = new();

    public ServerAnswersTests()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
    }

    public void Dispose()
    {
        server.Dispose();
        GameLoop.Reset();
    }

    [Theory]
    [InlineData("""{ "age": 18, "statusCode": 0 }""", 18)]
    [InlineData("""{ "statusCode": 0 }""", AgePolicyService.defaultMinAdultAge)]
    [InlineData("""{ "age": 12, "statusCode": 4 }""", AgePolicyService.defaultMinAdultAge)]
    [InlineData("<html>", AgePolicyService.defaultMinAdultAge)]
    public void Only_a_sound_answer_changes_the_age_of_adults(string answer, int expected)
    {
        server.Text = answer;
        var runner = new SceneObject("Age");
        var controller = runner.Add<AgePolicyServiceController>();
        var service = new AgePolicyRemoteService(runner.Add<ServiceBehaviour>(), server.Address + "consent", "key", "game", "device");
        controller.SetService(service);
        Eventually.Is(() => server.Requests > 0);
        var request = service.GetAgePolicyService(); // the controller's own, while that runs
        Eventually.Is(() => request.State != FutureState.Processing);
        GameLoop.Run(1); // the controller is notified
        Assert.Equal(expected, GameManager.GetInstance().UserSettings.LoadIntValue(AgePolicyService.adultAgeByCountry, AgePolicyService.defaultMinAdultAge));
    }

    [Theory]
    [InlineData("True", "1700000000", FutureState.Success)]
    [InlineData("perhaps", "1700000000", FutureState.Failure)]
    [InlineData("True", "99999999999999", FutureState.Failure)]
    public void News_are_told_by_the_heads_of_the_answer(string force, string date, FutureState expected)
    {
        (server.Headers["KV_force_show"], server.Headers["KV_last_updated_unixtime"], server.Headers["KV_refresh_id"]) = (force, date, "seven");
        var news = new NewsImpl(server.Address, "");
        var request = news.GetNewsMetaData();
        Assert.Same(request, news.GetNewsMetaData());
        Eventually.Is(() => request.State != FutureState.Processing);
        Assert.Equal(expected, request.State);
        if (expected == FutureState.Success) Assert.Equal(new NewsMetaData(true, 1700000000, "seven"), request.GetResult());
    }
}
