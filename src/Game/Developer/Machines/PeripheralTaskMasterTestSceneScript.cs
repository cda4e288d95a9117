using Quellmarch.Enemies;
using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>3 lets a task master strike all around him, whoever is there. 1 and 2 send somebody down the lane.</summary>
internal sealed class PeripheralTaskMasterTestSceneScript : Component
{
    /// <summary>Two.</summary>
    public Template[] unitTemplates = [];
    public PeripheralLightningAttackController areaAttackController = null!;

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.Alpha3)) areaAttackController.Attack();
        if (Input.Pressed(Key.Alpha1)) TrialField.SendDownTheLane(unitTemplates[0].Instantiate());
        if (Input.Pressed(Key.Alpha2)) TrialField.SendDownTheLane(unitTemplates[1].Instantiate());
    }
}
