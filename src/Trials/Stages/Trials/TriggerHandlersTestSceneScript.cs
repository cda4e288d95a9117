using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Handles events by name, one of them only once. The events are raised by a unit that walks into an area, or by a key.</summary>
internal sealed class TriggerHandlersTestSceneScript : Component
{
    private const string First = "AreaTrigger1", Second = "AreaTrigger2", Third = "AreaTrigger3";

    private readonly TriggerHandlersContainer handlers = new();
    private TriggerProcessor triggerProcessor = null!;

    [TriggerEventHandler(First)]
    public void SendFirstWave(TriggerEvent triggerEvent) => Log.Info("Sending first wave of enemies");

    [TriggerEventHandler(Second)]
    public void SendSecondWave(TriggerEvent triggerEvent) => Log.Info("Sending second wave of enemies");

    [TriggerEventHandler(Third, count: 1)]
    public void SendThirdWave(TriggerEvent triggerEvent) => Log.Info("Sending third wave of enemies");

    protected override void OnCreate()
    {
        triggerProcessor = TriggerProcessorScript.GetTriggerProcessor()!;
        triggerProcessor.RegisterHandler(handlers);
        handlers.RegisterMethodTriggerHandlers(this);
    }

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "somebody is in the first area", () => Raise(First));
        keys.Released(Key.Alpha2, "somebody is in the second area", () => Raise(Second));
    }

    private void Raise(string name) => triggerProcessor.GetEvent(name)!.RaiseTriggerEvent();
}
