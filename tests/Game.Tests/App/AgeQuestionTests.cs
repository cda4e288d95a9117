using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.App;

public sealed class AgeQuestionTests : SceneTest
{
    [Theory]
    [InlineData(30, true)]
    [InlineData(9, false)]
    public void The_answer_decides_and_is_there_the_next_time(int age, bool isAdult)
    {
        Play("progress");
        GameLoop.Run(2);
        var game = GameManager.GetInstance();
        var question = new AgeQuestion(Assets.LoadTemplate("windows/age")!, game);
        question.ShowPrivacyPolicy();
        var view = SceneObject.FindFirst<PrivacyPolicyView>()!;
        view.SetPrivacyPolicyDropdownMonth(1);
        view.SetPrivacyPolicyDropdownYear(DateTime.Now.Year - age);
        view.okButton.Clicked.Raise();
        GameLoop.RunSeconds(1);
        Assert.Equal((isAdult, isAdult, false), (game.AgePolicyService.GetPlayerIsAdult(), game.UserSettings.SocialAutoLogin, view.IsOpen()));

        view.SetPrivacyPolicyDropdownYear(DateTime.Now.Year);
        question.ShowPrivacyPolicy();
        Assert.Equal((1, DateTime.Now.Year - age), (view.Month, view.Year));
        Assert.Empty(complaints);
    }
}
