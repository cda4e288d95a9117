using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Sends its squad home. The squad is out of play immediately, and leaves in its next step, whatever it is doing.</summary>
public class SquadRecallActionScript : ActionBehaviour, Poolable
{
    private SquadBehaviour squad = null!;

    /// <summary>True if it was ordered and hasn't begun yet.</summary>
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

    public void OnPooled() => ShouldRecall = false;

    protected override void OnCreate() => squad = Get<SquadBehaviour>()!;
}
