using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>How many of his bases the player holds, which a goal shows. The same news heard twice counts once.</summary>
public sealed class HeldBases(Mission mission, int objective, int total)
{
    private readonly HashSet<string> held = [];

    public int Count => held.Count;
    public bool AreAllHeld => Count == total;

    public bool IsHeld(string name) => held.Contains(name);

    public void Take(string name) => Change(held.Add(name));

    public void Lose(string name) => Change(held.Remove(name));

    private void Change(bool changed)
    {
        if (changed) mission.UpdateObjectiveProgress(objective, Count, total, notify: false);
    }
}
