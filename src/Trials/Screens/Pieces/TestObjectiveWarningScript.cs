using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>One goal is checked off and disappears, the next one appears, and a mark shows its place.</summary>
internal sealed class TestObjectiveWarningScript : Component
{
    private const float DoneTime = 1, NextTime = 1.3f;

    public ObjectiveIndividualTextScript objective1 = null!, objective2 = null!;

    private readonly MissionsManager objectivesManager = new(new Mission());

    /// <summary>Three lines, which is one too many for most places.</summary>
    public void UnblockPortrait()
    {
        var mission = new Mission();
        mission.AddObjective(new Objective("Recover lost vozovadu\nand capture the boss\nalive."));
        objectivesManager.SetMainMission(mission);
        mission.SetCurrentObjective(0);
    }

    protected override void OnStart()
    {
        objective1.SetObjective(new Objective("First objective"));
        objective2.SetObjective(new Objective("Second objective"));
        objective1.Done(DoneTime, leave: true);
        objective2.Activate(NextTime);
        objectivesManager.ShowObjectiveIndicator(Transform.Position.ToVector2(), new Objective("Vozovadu"), MissionsManager.IndicatorType.Normal);
        TrialKeys.Of(this).Released(Key.Alpha1, "a long goal is announced", UnblockPortrait);
    }
}
