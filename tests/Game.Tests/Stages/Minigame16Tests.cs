using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Three switches, and three eyes that watch over them.</summary>
public sealed class Minigame16Tests : SceneTest
{
    [Fact]
    public void Both_lines_of_the_eyes_can_be_read_before_the_outcome_covers_them()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(4);
        SceneObject.Find("Bell")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        var bubble = SceneObject.FindFirst<UnitDialogAnimatorCanvas>()!;
        var label = bubble.dialog.Get<Label>()!;
        var seconds = new Dictionary<string, float>();
        for (var end = Time.Now + 20; GameSceneScript.GetInstance().Outcome == null; GameLoop.Run(1))
        {
            Assert.True(Time.Now < end);
            if (bubble.canvasGroup.Alpha > 0.9f) seconds[label.Text] = seconds.GetValueOrDefault(label.Text) + Time.Delta;
        }
        Assert.Equal(2, seconds.Count);
        Assert.All(seconds, static line => Assert.InRange(line.Value, ReadingTime.Of(line.Key) - 0.5f, 5));
        Assert.Empty(complaints);
    }
}
