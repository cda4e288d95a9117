namespace Quellmarch.Scripting;

/// <summary>A film with its own script, on the same object as the stage's director. While it plays, nothing counts as done by the player.</summary>
public class TriggerLogicCinematic : Component
{
    /// <summary>If it isn't set, the director on the same object.</summary>
    public TriggerLogicCampaign? triggerLogic;

    protected bool playing;

    public Event<TriggerLogicCinematic> EventCinematicCompleted { get; } = new();

    /// <summary>Scripts call this when their film begins.</summary>
    public virtual void PlayCinematic() => SetPlaying(true);

    /// <summary>Scripts call this when their film ends.</summary>
    public virtual void OnCinematicCompleted()
    {
        SetPlaying(false);
        EventCinematicCompleted.Raise(this);
    }

    protected override void OnCreate()
    {
        if (triggerLogic == null) triggerLogic = Get<TriggerLogicCampaign>();
    }

    private void SetPlaying(bool on)
    {
        playing = on;
        if (triggerLogic != null) triggerLogic.InCinematicMode = on;
    }
}
