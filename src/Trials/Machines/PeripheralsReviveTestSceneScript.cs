namespace Quellmarch.Developer;

/// <summary>Sends machines down the lane. Destroyed machines can be revived.</summary>
internal sealed class PeripheralsReviveTestSceneScript : Component
{
    /// <summary>There must be two.</summary>
    public Template[] unitTemplates = [];

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Pressed(Key.Alpha1, "three slavebots", () => Send(0, 3));
        keys.Pressed(Key.Alpha2, "two oculi, who wake their wrecks", () => Send(1, 2));
    }

    private SceneObject Spawn(int unitIndex) => unitTemplates[unitIndex].Instantiate();

    private void Send(int unitIndex, int count)
    {
        var units = Enumerable.Range(0, count).Select(_ => Spawn(unitIndex)).ToList();
        TrialField.FormSquad(units);
        units.ForEach(TrialField.SendDownTheLane);
    }
}
