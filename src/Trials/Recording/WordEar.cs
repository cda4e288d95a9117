using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Notes which of the words that stories are written in come up: triggers that fire, conditions that are asked, actions that begin.</summary>
public sealed class WordEar : FirstTimeEar
{
    private readonly HashSet<Component> known = [];
    private readonly List<TriggerCondition> conditions = [];

    public override string Kind => "word";

    public override void Begin()
    {
        base.Begin();
        known.Clear();
        TriggerLogicDebug.Raised.Add(NoteEvent);
        TriggerLogicDebug.Begun.Add(NoteAction);
    }

    public override void End(string path)
    {
        TriggerLogicDebug.Raised.Remove(NoteEvent);
        TriggerLogicDebug.Begun.Remove(NoteAction);
    }

    private void NoteEvent(TriggerEvent triggerEvent, Trigger? cause, TriggerResult result)
    {
        if (cause != null && result == TriggerResult.Fired) NoteFirst(cause.GetType().Name);
        if (result is TriggerResult.CoolingDown or TriggerResult.SwitchedOff || triggerEvent is not TriggerWithActions asking) return;
        if (asking.Conditions != null && known.Add(asking)) NoteConditions(asking.Conditions.Object);
    }

    /// <summary>Also those around it, such as the branch or the group that it belongs to.</summary>
    private void NoteAction(TriggerAction action)
    {
        if (!known.Add(action)) return;
        for (var at = action.Transform; at != null && at.Object.Get<TriggerEvent>() == null; at = at.Parent)
        {
            var around = at.Object.Get<TriggerAction>();
            if (around == null) continue;
            NoteFirst(around.GetType().Name);
            for (var i = 0; i < at.ChildCount; i++)
                if (at.Child(i).Object.Get<TriggerCondition>() != null) NoteConditions(at.Child(i).Object);
        }
    }

    private void NoteConditions(SceneObject top)
    {
        conditions.Clear();
        top.GetAllInChildren(conditions, includeInactive: true);
        foreach (var condition in conditions) NoteFirst(condition.GetType().Name);
    }
}
