using Quellmarch.Enemies;

namespace Quellmarch.Developer;

/// <summary>A task master that hits everyone around him.</summary>
internal sealed class PeripheralTaskMasterTestSceneScript : Component
{
    /// <summary>There must be two.</summary>
    public Template[] unitTemplates = [];
    public PeripheralLightningAttackController areaAttackController = null!;

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Pressed(Key.Alpha3, "the task master strikes", () => areaAttackController.Attack());
        keys.Pressed(Key.Alpha1, "a taskmaster goes down the lane", () => TrialField.SendDownTheLane(unitTemplates[0].Instantiate()));
        keys.Pressed(Key.Alpha2, "a slavebot goes down the lane", () => TrialField.SendDownTheLane(unitTemplates[1].Instantiate()));
    }
}
