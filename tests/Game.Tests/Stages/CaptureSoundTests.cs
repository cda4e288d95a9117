using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class CaptureSoundTests : SceneTest
{
    private int successes;

    public CaptureSoundTests() => SoundMixer.Asked.Add(Count);

    public override void Dispose()
    {
        SoundMixer.Asked.Remove(Count);
        base.Dispose();
    }

    [Fact]
    public void Only_what_the_player_captures_sounds_like_a_success()
    {
        Play("Stage7"); // a refinery and two nests are there from the start
        GameLoop.RunSeconds(1);
        var point = SceneObject.Find("Checkpoint2")!.Get<CapturableScript>()!;
        point.Capture(Players.PLAYER_1);
        Assert.Equal(0, successes);
        point.Capture(Players.PLAYER_0);
        Assert.NotEqual(0, successes);
    }

    private void Count(string sound, Vector2? place, SoundAnswer answer) => successes += sound == "ArmyCheckpointCapturedSound" ? 1 : 0;
}
