using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>8 sends all but the first of its wolves to guard a zone, 0 the second alone. 9 has the stage send a pack in formation.</summary>
internal sealed class LobosTestSceneScript : Component
{
    public Template[] unitTemplates = [];

    [NameOf("object")] public string patrolZoneId = "PatrolZone";

    public Spawner spawner = null!;
    public SendFormationParameter sendFormationParameter = new();

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha8))
            foreach (var unit in unitTemplates.Skip(1)) Send(unit);
        if (Input.Released(Key.Alpha0)) Send(unitTemplates[1]);
        if (Input.Released(Key.Alpha9)) ((TriggerLogicCampaign)TriggerLogic.Current!).SendFormation(spawner.Object.Name, sendFormationParameter);
    }

    private void Send(Template unit)
    {
        var start = UniqueGameObjects.GetWorld()!.GetPath(0)!.GetNode(0, 0);
        var wolf = TrialField.Bring(unit, start);
        if (wolf != null) wolf.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(patrolZoneId);
    }
}
