using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A patrol that goes to its zone.</summary>
internal sealed class TriggerLogicTestPatrolZone : TriggerLogicCampaign
{
    [NameOf("object")] private const string Nest = "EnemyBase2", Zone = "PatrolZone5";

    protected override void OnStart()
    {
        base.OnStart();
        SendPatrol(Nest, new SendPackParameter { packId = 1, patrolId = Zone });
    }
}
