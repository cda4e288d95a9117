using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>A film with a script of its own, on the object of the stage's director. While it plays, nothing is the player's doing.</summary>
public class TriggerLogicCinematic : Component
{
    /// <summary>The one on the same object, if none is set.</summary>
    public TriggerLogicCampaign? triggerLogic;

    protected bool playing;

    public Event<TriggerLogicCinematic> EventCinematicCompleted { get; } = new();

    /// <summary>Scripts call it when their film begins.</summary>
    public virtual void PlayCinematic() => SetPlaying(true);

    /// <summary>And this when it ends.</summary>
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
