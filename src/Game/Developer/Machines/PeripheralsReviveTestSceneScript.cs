using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>1 sends three of the first kind down the lane, 2 two of the second: who falls may rise again.</summary>
internal sealed class PeripheralsReviveTestSceneScript : Component
{
    /// <summary>Two.</summary>
    public Template[] unitTemplates = [];

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.Alpha1)) Send(0, 3);
        if (Input.Pressed(Key.Alpha2)) Send(1, 2);
    }

    private SceneObject Spawn(int unitIndex) => unitTemplates[unitIndex].Instantiate();

    private void Send(int unitIndex, int count)
    {
        var units = Enumerable.Range(0, count).Select(_ => Spawn(unitIndex)).ToList();
        TrialField.FormSquad(units);
        units.ForEach(TrialField.SendDownTheLane);
    }
}
