using Quellmarch.Developer;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Plays whole stages with everything that a player has.</summary>
public sealed class StageTests : SceneTest
{
    public static TheoryData<string> Stages => [.. StagePlayers.Stages];

    [Theory]
    [MemberData(nameof(Stages))]
    public void A_stage_can_be_won_and_lost(string stage)
    {
        Play(stage);
        var report = new StringWriter();
        // Good players can have bad luck once, but not twice.
        Assert.True(new StageRun(stage, seed: 1, report).PlayAll() || new StageRun(stage, seed: 2, report).PlayAll(), report.ToString());
        Assert.Empty(complaints);
    }

    [Theory]
    [MemberData(nameof(Stages))]
    public void It_opens_with_the_song_that_its_story_names(string stage)
    {
        Play(stage);
        GameLoop.Run(3);
        Assert.Equal(SceneObject.FindFirst<TriggerLogicCampaign>()!.DefaultStartSong, Music.CurrentSong);
    }
}
