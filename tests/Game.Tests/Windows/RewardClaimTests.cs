using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Windows;

public sealed class RewardClaimTests : SceneTest
{
    private const double Claim = 0.75 + 0.75; // the card flies off, followed by a pause

    private static string Name => SceneObject.FindFirst<OfferRewardCard>()!.nameText.GetText().Text;

    [Fact]
    public void Each_reward_claims_itself_and_one_without_a_card_is_left_out()
    {
        var claim = Open();
        claim.ShowClaimOfferRewards([New(RewardType.Content), New(RewardType.Credits), New(RewardType.Power, "power_orbital_strike")]);
        GameLoop.RunSeconds(0.15 + 2.9);
        Assert.Equal("Credits", Name);
        GameLoop.RunSeconds(Claim + 0.3);
        Assert.Equal("Orbital strike", Name);
        GameLoop.RunSeconds(3 + Claim - 0.3);
        Assert.False(claim.IsCompleted);
        GameLoop.RunSeconds(0.5);
        Assert.True(claim.IsCompleted);
        Assert.Null(SceneObject.FindFirst<OfferRewardBlock>());

        claim.ShowClaimOfferRewards([New(RewardType.Content)]);
        Assert.True(claim.IsCompleted);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Clicks_and_Escape_claim_each_once_and_reach_nothing_behind()
    {
        var claim = Open();
        var behind = 0;
        Widgets.Button(Widgets.Canvas("Behind"), "", Tone.Blue, 0, 0, 900, 700).Clicked.Add(() => behind++);
        claim.ShowClaimOfferRewards([New(RewardType.Techpoints), New(RewardType.Hero, "hero_marine"), New(RewardType.Credits)]);
        GameLoop.RunSeconds(0.5);
        for (var i = 0; i < 3; i++)
        {
            InputFeed.Click(new(300, 300));
            GameLoop.Run(3);
        }
        GameLoop.RunSeconds(Claim);
        Assert.Equal("Marine", Name);
        InputFeed.Tap(Key.Escape);
        GameLoop.RunSeconds(Claim + 0.1);
        Assert.Equal(("Credits", 0), (Name, behind));
        Assert.Empty(complaints);
    }

    private static RewardImpl New(RewardType type, string identifier = "") => new() { rewardType = type, identifier = identifier, count = 3 };

    private OfferRewardClaimSequence Open()
    {
        Play("windows");
        GameLoop.Run(2);
        var claim = Assets.LoadTemplate("rewards/claim")!.Instantiate().Get<OfferRewardClaimSequence>()!;
        claim.Configure(GameManager.GetInstance());
        return claim;
    }
}
