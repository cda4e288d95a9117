using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Two barriers. Each can be turned off completely, or only its beams.</summary>
internal sealed class PeripheralElectricBarrierSceneController : BaseTestSceneScript
{
    /// <summary>If the list is empty, all barriers are used.</summary>
    public List<PeripheralBarrierScript> barriers = [];

    protected override void OnStart()
    {
        if (barriers.Count == 0) SceneObject.FindAll(barriers);
        base.OnStart();
        if (DebugPanel != null) DebugPanel.ToggleDebugPanel();
        Keys.Released(Key.Alpha1, "first barrier on", () => barriers[0].TurnOn());
        Keys.Released(Key.Alpha2, "first barrier off", () => barriers[0].TurnOff());
        Keys.Released(Key.Alpha3, "second barrier on", () => barriers[1].TurnOn());
        Keys.Released(Key.Alpha4, "second barrier off", () => barriers[1].TurnOff());
        Keys.Released(Key.Alpha5, "first barrier hurts nobody", () => barriers[0].TurnAttack(false));
        Keys.Released(Key.Alpha6, "first barrier burns", () => barriers[0].TurnAttack(true));
        Keys.Released(Key.Alpha7, "second barrier hurts nobody", () => barriers[1].TurnAttack(false));
        Keys.Released(Key.Alpha8, "second barrier burns", () => barriers[1].TurnAttack(true));
    }

    protected override void AddTo(DebugPanelScript panel) =>
        panel.AddButton("Turn on Barriers", _ => barriers.ForEach(static barrier => barrier.TurnOn()));
}
