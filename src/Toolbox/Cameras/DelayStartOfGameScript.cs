using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Toolbox;

/// <summary>Holds back everything that a stage does on its own until the player has deployed the first squad.</summary>
public sealed class DelayStartOfGameScript : Component
{
    private readonly List<TriggerEvent> triggers = []; // the events that it holds back
    private ArmyPlayerController? player;

    public void DisableEnabledTriggers()
    {
        var all = new List<TriggerEvent>();
        SceneObject.FindAll(all);
        foreach (var trigger in all)
        {
            if (!trigger.Enabled) continue; // this event is waiting for something else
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
