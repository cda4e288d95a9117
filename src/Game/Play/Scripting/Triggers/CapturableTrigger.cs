using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Raises its event when a player starts to capture an area, has captured it, or gives up.</summary>
public sealed class CapturableTrigger : Trigger
{
    public CapturableScript? capturable;
    public CapturableEventType eventType;
    [NameOf("player")] public string player = Players.PLAYER_0;

    private CapturableScript? heard;
    private string? lastPlayer;

    public override string TriggerName => capturable == null
        ? "CaptureTrigger(not configured)" : $"CaptureTrigger({capturable.Object.Name}, {player}, {eventType})";

    public override SceneObject? GetActivatorObject() => capturable == null ? null : capturable.Object;

    public override void Validate(TriggerValidationContext context) => context.Validated("Capturable", capturable != null);

    protected override void OnEnable()
    {
        heard = capturable;
        if (heard == null) return;
        heard.EventOnCaptured.Add(OnCaptured);
        heard.EventOnStartCapturing.Add(OnStartCapturing);
        heard.EventOnStopCapturing.Add(OnStopCapturing);
    }

    protected override void OnDisable()
    {
        if (heard == null) return;
        heard.EventOnCaptured.Remove(OnCaptured);
        heard.EventOnStartCapturing.Remove(OnStartCapturing);
        heard.EventOnStopCapturing.Remove(OnStopCapturing);
    }

    private void OnCaptured(CapturableScript area) => Hear(CapturableEventType.Captured, area.currentPlayer);

    private void OnStartCapturing(CapturableScript area)
    {
        lastPlayer = area.GetCapturePlayer();
        Hear(CapturableEventType.StartCapturing, lastPlayer);
    }

    private void OnStopCapturing(CapturableScript area) => Hear(CapturableEventType.StopCapturing, lastPlayer);

    private void Hear(CapturableEventType happened, string? who)
    {
        if (eventType == happened && who == player) RaiseTriggerEvent();
    }

    public enum CapturableEventType
    {
        StartCapturing,
        Captured,
        StopCapturing,
    }
}
