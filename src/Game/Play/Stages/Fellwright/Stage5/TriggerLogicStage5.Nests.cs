using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// A nest sends enemies when it is hit for the first time. In a pair of nests, both do so while both are alive.
public sealed partial class TriggerLogicStage5
{
    public List<NestAnswer> nestAnswers = [];

    protected override void CreateExtraTriggerHandlers()
    {
        foreach (var answer in nestAnswers) AddDamageTriggerHandler(answer.nest.Object.Name, _ => Send(answer));
    }

    private void Send(NestAnswer answer)
    {
        if (answer.partner != null && answer.partner.IsAlive())
        {
            Send(answer.nest, answer.both, answer.to);
            Send(answer.partner, answer.both, answer.to);
        }
        else Send(answer.nest, answer.alone, answer.aloneTo == null ? answer.to : answer.aloneTo);
    }

    private void Send(Spawner nest, string pack, PatrolZoneBehaviourBase zone) =>
        SendPatrol(nest.Object.Name, new SendPackParameter { pack = pack, pathId = Utils.NO_PATH, patrolId = zone.Object.Name });
}

public sealed class NestAnswer
{
    public Spawner nest = null!;

    /// <summary>The other nest of the pair.</summary>
    public Spawner? partner;

    /// <summary>The packs that a nest sends if its partner is gone, and the packs that each of the two sends otherwise.</summary>
    [NameOf("pack")] public string alone = "", both = "";

    /// <summary>The zone that the sent enemies guard. If the second one is set, it is used when the nest is alone.</summary>
    public PatrolZoneBehaviourBase to = null!;
    public PatrolZoneBehaviourBase? aloneTo;
}
