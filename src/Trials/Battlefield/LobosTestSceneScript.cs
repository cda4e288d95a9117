using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Wolves that guard a zone, and a pack in formation that the stage sends.</summary>
internal sealed class LobosTestSceneScript : Component
{
    public Template[] unitTemplates = [];

    [NameOf("object")] public string patrolZoneId = "PatrolZone";

    public Spawner spawner = null!;
    public SendFormationParameter sendFormationParameter = new();

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha8, "wolves guard the zone", () =>
        {
            foreach (var unit in unitTemplates.Skip(1)) Send(unit);
        });
        keys.Released(Key.Alpha9, "a pack comes in formation, behind its alpha",
            () => ((TriggerLogicCampaign)TriggerLogic.Current!).SendFormation(spawner.Object.Name, sendFormationParameter));
        keys.Released(Key.Alpha0, "a single wolf guards it", () => Send(unitTemplates[1]));
    }

    private void Send(Template unit)
    {
        var start = UniqueGameObjects.GetWorld()!.GetPath(0)!.GetNode(0, 0);
        var wolf = TrialField.Bring(unit, start);
        if (wolf != null) wolf.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(patrolZoneId);
    }
}
