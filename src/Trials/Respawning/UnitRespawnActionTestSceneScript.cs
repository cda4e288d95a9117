using Quellmarch.Engine.Sprites;
using Quellmarch.Heroes;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A unit dies and comes back to life by itself, like heroes do.</summary>
internal sealed class UnitRespawnActionTestSceneScript : Component
{
    private const float Health = 100_000;

    public SceneObject unit = null!;

    protected override void OnStart()
    {
        unit.Add<RespawnActionScript>().EventRespawned.Add(Show);
        unit.Add<RespawnTestScript>();
        unit.Get<SimpleAnimationDeathHandlerBehaviour>()!.destroyOnAnimationComplete = false;
        var health = unit.GetHealthComponent()!;
        health.initHealth = Health;
        health.SetToMax();
        unit.Get<ActionsBehaviour>()!.ReloadActions();
        TrialKeys.Of(this).Released(Key.Mouse1, "he dies, and comes back to life", health.ForceKill);
    }

    // Normally, whoever deploys a hero makes him visible.
    private static void Show(SceneObject unit)
    {
        unit.GetInChildren<Sprite>()!.Alpha = 1;
        unit.GetTargetable()!.Enabled = true;
    }
}
