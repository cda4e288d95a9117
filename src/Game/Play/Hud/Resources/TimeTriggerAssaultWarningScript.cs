using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>
/// Marks where an assault will come from. It is visible while the stage's timer for the assault is running and the condition of its event
/// holds, until the battle has ended.
/// </summary>
public sealed class TimeTriggerAssaultWarningScript : Component
{
    private const float PulseScale = 1.1f;
    private const float PulseSeconds = 0.5f;

    public TimeTriggerAssaultWarningIndicatorScript indicator = null!;

    /// <summary>Shown together with the indicator.</summary>
    public List<SceneObject> flagObjects = [];

    /// <summary>The name of the timer's object, used if no timer is set.</summary>
    public string timeTriggerName = "";

    /// <summary>Only shows it for this many seconds at the end; with 0, as long as the timer runs.</summary>
    public float timeToShow;

    public TimeTrigger? timeTrigger;

    /// <summary>If the assault comes out of something that can be destroyed: there is no warning once it has been.</summary>
    public HealthBehaviour? gate;

    /// <summary>Points at it from the edge of the screen, with the same clock.</summary>
    [Carries(typeof(BaseWarningScript))] public Template? edgeTemplate;

    private bool hasGate;
    private BaseWarningScript? edgeSign;

    /// <summary>False if the timer's event wouldn't happen now.</summary>
    private bool WillCome => timeTrigger!.triggerEvent is not TriggerWithActions { Conditions: { Exists: true } condition } || condition.Evaluate();

    public void SetTrigger(TimeTrigger trigger)
    {
        (timeTrigger, timeTriggerName) = (trigger, trigger.Object.Name);
        Pulse();
        Object.SetActive(true);
    }

    protected override void OnStart()
    {
        hasGate = gate != null;
        if (timeTrigger != null) Pulse();
        else if (timeTriggerName.Length > 0) timeTrigger = GameObjectExtensions.Find<TimeTrigger>(timeTriggerName);
    }

    protected override void OnPhysicsStep()
    {
        if (timeTrigger == null) return;
        var clock = timeTrigger.cooldown;
        var remaining = clock.total - clock.current;
        var window = timeToShow > 0 && timeToShow < clock.total ? timeToShow : clock.total;
        var isSeen = !clock.IsEmpty() && !clock.IsFull() && timeTrigger.Object.ActiveSelf && (remaining < window || window == clock.total)
            && !(hasGate && (gate == null || !gate.IsAlive())) && !GenericLogic.IsGameFinished && WillCome;
        foreach (var flag in flagObjects) flag.SetActive(isSeen);
        indicator.TimeToFull = 1 - remaining / window;
        indicator.Object.SetActive(isSeen);
        ShowAtEdge(isSeen);
    }

    protected override void OnDisable() => ShowAtEdge(false);

    private void ShowAtEdge(bool isSeen)
    {
        if (isSeen && edgeSign == null && edgeTemplate != null && PoolManager.Spawn(edgeTemplate) is { } sign)
        {
            edgeSign = sign.Get<BaseWarningScript>()!;
            edgeSign.SetReferenceTransform(Transform);
        }
        if (edgeSign == null) return;
        if (isSeen) edgeSign.GetInChildren<TimeTriggerAssaultWarningIndicatorScript>(includeInactive: true)!.TimeToFull = indicator.TimeToFull;
        else
        {
            edgeSign.Release();
            edgeSign = null;
        }
    }

    private void Pulse()
    {
        Work.Cancel(Object);
        Tween.Scale(Object, PulseScale, PulseSeconds).PingPong();
    }
}
