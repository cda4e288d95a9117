using Quellmarch.Enemies;
using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>A wakes the next sleeper, as a stage does it: until then all are switched off.</summary>
internal sealed class GrimcrusherStone2TestSceneScript : BaseTestSceneScript
{
    private const float Delay = 0.25f;

    private readonly List<FellwrightGrimcrusherStoneActionScript> idleStones = [];

    protected override void OnStart()
    {
        base.OnStart();
        SceneObject.FindAll(idleStones);
        foreach (var sleeper in idleStones)
        {
            sleeper.FallAsleep();
            sleeper.Object.SetActive(false);
        }
    }

    protected override void OnFrame()
    {
        if (!Input.Pressed(Key.A) || idleStones.Count == 0) return;
        idleStones[0].WakeUp(Delay);
        idleStones.RemoveAt(0);
    }
}
