using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>
/// Raises its event when something happens to a control point: it is captured, something is built there, or that building is damaged or
/// lost.
/// </summary>
public sealed class CheckpointTrigger : Trigger
{
    public CheckpointScript? controlPoint;
    public CheckpointEventType eventType;

    /// <summary>The player who must have done it, or who must have lost it.</summary>
    [NameOf("player")] public string playerName = Players.PLAYER_0;

    private CheckpointScript? heard;
    private SceneObject? lastActivatorObject;
    private string? lastPlayerName;

    public override SceneObject? GetActivatorObject() => lastActivatorObject;

    public override void Validate(TriggerValidationContext context) => context.Validated("Control Point", controlPoint != null);

    protected override void OnEnable()
    {
        heard = controlPoint;
        if (heard == null) return;
        heard.RaiseControlPointCapturedEvent.Add(OnCaptured);
        heard.RaiseControlPointStartCapturingEvent.Add(OnStartCapturing);
        heard.RaiseControlPointStopCapturingEvent.Add(OnStopCapturing);
        heard.RaiseControlPointStructureBuiltEvent.Add(OnStructureBuilt);
        heard.RaiseControlPointDeathEvent.Add(OnDeath);
        heard.RaiseControlPointDamageEvent.Add(OnDamage);
    }

    protected override void OnDisable()
    {
        if (heard == null) return;
        heard.RaiseControlPointCapturedEvent.Remove(OnCaptured);
        heard.RaiseControlPointStartCapturingEvent.Remove(OnStartCapturing);
        heard.RaiseControlPointStopCapturingEvent.Remove(OnStopCapturing);
        heard.RaiseControlPointStructureBuiltEvent.Remove(OnStructureBuilt);
        heard.RaiseControlPointDeathEvent.Remove(OnDeath);
        heard.RaiseControlPointDamageEvent.Remove(OnDamage);
    }

    private void OnCaptured(CheckpointScript point) =>
        Hear(point, CheckpointEventType.Captured, AreaOf(point) is { Exists: true } area ? area.currentPlayer : null);

    private void OnStartCapturing(CheckpointScript point)
    {
        lastPlayerName = CapturerOf(point);
        Hear(point, CheckpointEventType.StartCapturing, lastPlayerName);
    }

    private void OnStopCapturing(CheckpointScript point) => Hear(point, CheckpointEventType.StopCapturing, lastPlayerName);

    private void OnStructureBuilt(CheckpointScript point) => Hear(point, CheckpointEventType.StructureBuilt, CapturerOf(point));

    private void OnDeath(CheckpointScript point, string holder) => Hear(point, CheckpointEventType.Death, holder);

    // Damage counts whoever the control point belongs to.
    private void OnDamage(CheckpointScript point, string holder) => Hear(point, CheckpointEventType.Damage, playerName);

    private void Hear(CheckpointScript point, CheckpointEventType happened, string? player)
    {
        lastActivatorObject = point.Object;
        if (eventType == happened && player == playerName) RaiseTriggerEvent();
    }

    private static CapturableScript? AreaOf(CheckpointScript point) => point.GetCapturableScript();

    private static string? CapturerOf(CheckpointScript point) => AreaOf(point) is { Exists: true } area ? area.GetCapturePlayer() : null;

    public enum CheckpointEventType
    {
        StartCapturing,
        Captured,
        Damage,
        Death,
        StructureBuilt,
        StopCapturing,
    }
}
