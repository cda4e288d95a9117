using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A drone that stays with its mecha.</summary>
internal sealed class TemplateDroneSquadTestSceneScript : Component
{
    private const float Range = 80;

    public SceneObject mecha = null!, droncito = null!;

    protected override void OnStart() => droncito.Get<PatrolZoneBaseActionBehaviour>()!.SetPatrolZone(mecha, Range, Vector2.Zero);
}

/// <summary>Marks the owner of a drone. It never keeps him busy.</summary>
internal sealed class DroncitoOwnerScript : ActionBehaviour
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public override string GetActionName() => "Droncito owner";

    public override bool ShouldContinueActionsExecution() => true;
}
