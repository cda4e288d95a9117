using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Calls its squad home. It is out of play at once, and leaves with its next step, whatever it does.</summary>
public class SquadRecallActionScript : ActionBehaviour, Poolable
{
    private SquadBehaviour squad = null!;

    /// <summary>Ordered, but not begun.</summary>
    public bool ShouldRecall { get; private set; }

    public virtual void Recall()
    {
        ShouldRecall = true;
        squad.SetActive(false);
    }

    public override string GetActionPriorityKey() => nameof(RecallActionScript);

    public override bool Run()
    {
        if (!ShouldRecall) return false;
        ShouldRecall = false;
        squad.Recall();
        return false;
    }

    public void OnSpawned() { }

    public void OnPooled() => ShouldRecall = false;

    protected override void OnCreate() => squad = Get<SquadBehaviour>()!;
}
