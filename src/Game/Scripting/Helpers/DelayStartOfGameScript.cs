using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Holds back all that a stage does by itself until the player has deployed his first squad.</summary>
public sealed class DelayStartOfGameScript : Component
{
    private readonly List<TriggerEvent> triggers = []; // those that it holds
    private ArmyPlayerController? player;

    public void DisableEnabledTriggers()
    {
        var all = new List<TriggerEvent>();
        SceneObject.FindAll(all);
        foreach (var trigger in all)
        {
            if (!trigger.Enabled) continue; // waits for somebody else
            trigger.Enabled = false;
            triggers.Add(trigger);
        }
    }

    public void EnableTriggers()
    {
        foreach (var trigger in triggers)
            if (trigger != null) trigger.Enabled = true;
        triggers.Clear();
    }

    protected override void OnEnable()
    {
        DisableEnabledTriggers();
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        if (player != null) player.EventSquadDeployed.Add(HandleRaiseSquadSpawnedEvent);
    }

    protected override void OnDisable()
    {
        if (player != null) player.EventSquadDeployed.Remove(HandleRaiseSquadSpawnedEvent);
    }

    private void HandleRaiseSquadSpawnedEvent(SquadBehaviour squad)
    {
        EnableTriggers();
        Enabled = false;
    }
}
