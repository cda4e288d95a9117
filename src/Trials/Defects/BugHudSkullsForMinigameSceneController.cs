using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Lives are lost one after the other. After the last one, the panel only glows.</summary>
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
