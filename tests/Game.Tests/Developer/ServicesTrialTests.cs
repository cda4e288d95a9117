using Quellmarch.Developer;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Tests;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>The scene in which developers try out everything that connects to other computers.</summary>
public sealed class ServicesTrialTests : SceneTest
{
    private static GameManager Game => GameManager.GetInstance();

    [Fact]
    public void Each_button_does_what_it_says()
    {
        Play("services");
        GameLoop.RunSeconds(1);
        Press("A hero", static () => Game.GetCurrentSavegame().GetHeroData("hero_gunslinger") is { owned: true });
        Press("Of adults", static () => Game.UserSettings.LoadIntValue(AgePolicyService.adultAgeByCountry, 0) == 14);
        Press("Ask", static () => Game.GameConfiguration.GetStagesRewardMultiplierXp() == 1.5f);
        Press("Now", static () => SceneObject.FindFirst<RatingWindow>() != null);
        Press("Sign in", static () => Game.GetSocialManager().IsAuthenticated());
        Assert.Empty(complaints);

        Scenes.Load(TestScenes.Empty);
        GameLoop.Run(2);
        Assert.Equal(1, Game.GameConfiguration.GetStagesRewardMultiplierXp()); // anything that it has changed stays changed
    }

    [Fact]
    public void Drags_are_sent_as_a_document_of_their_own()
    {
        using var server = new TestServer();
        TouchAnalizer.serverUrl = $"{server.Address}store/";
        TouchAnalizer.Reset();
        TouchAnalizer.UploadData(); // nothing yet
        TouchAnalizer.CameraMoved();
        TouchAnalizer.UnitMoved();
        TouchAnalizer.UploadData();
        Eventually.Is(() => server.LastQuestion != "");
        TouchAnalizer.serverUrl = "";
        var lines = server.LastQuestion.ReplaceLineEndings("\n").Split('\n');
        Assert.Matches(@"^POST /store/touchdata-\d+\.json$", lines[0]);
        Assert.Equal(["{", "\tmoves = 2,", "\tcameraMoves = 1,", "\tunitMoves = 1,", "}", ""], lines[1..]);
        Assert.Equal(1, server.Requests);
    }

    private static void Press(string text, Func<bool> happens)
    {
        Assert.False(happens(), text);
        SceneObject.Find($"Button {text}")!.Get<Button>()!.Clicked.Raise();
        Eventually.Is(happens);
    }
}
