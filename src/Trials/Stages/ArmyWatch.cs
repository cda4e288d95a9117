using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Records when a scripted player reaches each goal of a stage, and the lowest strength of the army on the way there.</summary>
internal sealed class ArmyWatch(List<string> notes)
{
    private const double LookAgain = 0.5; // seconds

    private int goal;
    private float worst = float.MaxValue;
    private double next;

    public void Look()
    {
        if (Time.Now < next || TriggerLogic.Current is not TriggerLogicCampaign { InCinematicMode: false } director) return; // films can hide units
        next = Time.Now + LookAgain;
        if (Measure() is var left && (left > 0 || worst < float.MaxValue)) worst = Math.Min(worst, left); // starts with the first soldier
        if (director.MissionsManager.GetMainMission().GetCurrentObjectiveIndex() is var current && current != goal) Note($"goal {goal = current}");
    }

    public void Note(string what)
    {
        notes.Add($"{StoryRecord.Clock} {what}; {(worst < float.MaxValue ? $"at worst {worst:0.0} squads were left" : "nobody had landed yet")}");
        worst = float.MaxValue;
    }

    /// <summary>The combined strength, in full squads with full health.</summary>
    private static float Measure()
    {
        var left = 0f;
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null && slot.unit.Get<HealthBehaviour>() is { } health) left += health.GetFactor() / squad.squadSlots.Count;
        return left;
    }
}
