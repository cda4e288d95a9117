using Quellmarch.Engine;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>One life after the other is lost. After the last, the panel only glows.</summary>
internal sealed class BugHudSkullsForMinigameSceneController : BaseTestSceneScript
{
    public Minigame3SkullHud skullsHud = null!;
    public int lives;

    protected override void OnStart()
    {
        base.OnStart();
        skullsHud.Init(lives);
        Keys.Released(Key.Alpha1, "one life less", skullsHud.ConsumeLife);
    }
}
