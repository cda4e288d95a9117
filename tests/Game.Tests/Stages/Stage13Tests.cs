using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage13Tests : SceneTest
{
    /// <summary>The player can take the crystals and open the first bridge at the same time.</summary>
    [Fact]
    public void The_hint_about_energy_waits_until_the_one_about_tentacles_has_been_read()
    {
        Play("Stage13");
        GameLoop.RunSeconds(5);
        SceneObject.Find("SwitchBridgeOneTwo")!.Get<CapturableScript>()!.CaptureForSoldiers();
        Assert.True(WaitFor(5, static () => Hints.Count > 0));
        SceneObject.Find("Checkpoint1")!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(2);
        Assert.StartsWith("A tentacle", Assert.Single(Hints));
        Assert.True(WaitFor(10, static () => Hints is [var hint] && hint.StartsWith("Energy is full")));
        Assert.Empty(complaints);
    }

    private static List<string> Hints
    {
        get
        {
            var hints = new List<ContextPopupTextScript>();
            SceneObject.FindAll(hints);
            return [.. hints.Where(static hint => hint.IsShowing).Select(static hint => hint.description.GetText().Text)];
        }
    }
}
