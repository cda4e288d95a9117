using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Calls its squad home. It is out of play at once, and leaves with its next step, whatever it does.</summary>
public class SquadRecallActionScript : ActionBehaviour, Poolable
{
    private SquadBehaviour squad = null!; // from its creation on
    private bool shouldRecall;

    public virtual void Recall()
    {
        shouldRecall = true;
        squad.SetActive(false);
    }

    public override string GetActionPriorityKey() => nameof(RecallActionScript);

    public override bool Run()
    {
        if (!shouldRecall) return false;
        shouldRecall = false;
        squad.Recall();
        return false;
    }

    public void OnSpawned() { }

    public void OnPooled() => shouldRecall = false;

    protected override void OnCreate() => squad = Get<SquadBehaviour>()!;
}
