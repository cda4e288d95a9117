using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Takes his move orders and announces them. He only sets out when it has been decided whether he walks or flies.</summary>
public sealed class HeroDuzevuChangeRallyPointBehaviour : ChangeRallyPointBehaviour
{
    public Event<ChangeRallyPointRequestData> EventRequestChangeRallyPoint { get; } = new();

    public ChangeRallyPointRequestData LastRequest { get; private set; }

    /// <summary>True while the last order is waiting for that decision.</summary>
    public bool HasPendingChangeRallyPoint { get; private set; }

    public override bool RallyPointRequested => base.RallyPointRequested || HasPendingChangeRallyPoint;

    /// <summary>True if he is on his way, or about to be.</summary>
    public bool HasOrder => isActive || RallyPointRequested;

    public override void ChangeRallyPoint(Vector2 position, float delay, bool showFeedback) =>
        Request(new ChangeRallyPointRequestData(position, delay, showFeedback, false));

    public override void JustChangeRallyPoint(Vector2 position, bool showFeedback) =>
        Request(new ChangeRallyPointRequestData(position, 0, showFeedback, true));

    /// <summary>Carries out the last order, on foot or in flight.</summary>
    public void PerformChangeRallyPoint()
    {
        HasPendingChangeRallyPoint = false;
        if (isActive) base.JustChangeRallyPoint(LastRequest.Position, LastRequest.ShowFeedback);
        else base.ChangeRallyPoint(LastRequest.Position, LastRequest.Delay, LastRequest.ShowFeedback);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        HasPendingChangeRallyPoint = false;
    }

    protected override void OnDisable()
    {
        OnPooled();
        if (movement != null && movement.IsActiveAndEnabled) movement.StandStill();
    }

    private void Request(ChangeRallyPointRequestData request)
    {
        HasPendingChangeRallyPoint = true;
        LastRequest = request;
        EventRequestChangeRallyPoint.Raise(request);
    }
}
