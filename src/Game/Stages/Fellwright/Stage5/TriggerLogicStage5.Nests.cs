using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// A nest that is hit for the first time answers. Two that stand together both answer, as long as both stand.
public partial class TriggerLogicStage5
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

    /// <summary>Stands beside it.</summary>
    public Spawner? partner;

    /// <summary>The packs that are sent by one whose partner is gone, and by each of two.</summary>
    [NameOf("pack")] public string alone = "", both = "";

    /// <summary>What those guard who come; another zone for those of a nest that stands alone, if it is set.</summary>
    public PatrolZoneBehaviourBase to = null!;
    public PatrolZoneBehaviourBase? aloneTo;
}
