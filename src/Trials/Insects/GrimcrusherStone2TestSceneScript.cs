using Quellmarch.Enemies;

namespace Quellmarch.Developer;

/// <summary>Wakes one sleeper after the other, like a stage does. Until then, all of them are switched off.</summary>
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
        Keys.Pressed(Key.A, "the next one wakes", WakeNext);
    }

    private void WakeNext()
    {
        if (idleStones.Count == 0) return;
        idleStones[0].WakeUp(Delay);
        idleStones.RemoveAt(0);
    }
}
