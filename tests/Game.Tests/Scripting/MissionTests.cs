namespace Quellmarch.Game.Tests.Scripting;

public sealed class MissionTests
{
    private readonly Mission mission = new();
    private readonly List<string> heard = [];

    public MissionTests()
    {
        foreach (var name in new[] { "A", "B", "C", "D" }) mission.AddObjective(new Objective(name, progressText: "{Remaining} of {Total}, {Percentage} %"));
        mission.EventObjectiveChanged.Add((_, goal) => heard.Add(goal.Description));
        mission.EventMissionCompleted.Add((_, goal) => heard.Add($"completed with {goal.Description}"));
        mission.SetCurrentObjective(0);
    }

    [Fact]
    public void Goals_follow_each_other_and_those_done_early_are_passed_over()
    {
        mission.MarkObjectiveDone(1);
        mission.MarkObjectiveDone(0);
        mission.MarkObjectiveDone(0);
        Assert.Equal(["A", "C"], heard);
        Assert.Equal(0.5f, mission.GetFactor());
        mission.SetCurrentObjective(1);
        mission.MarkObjectiveDone(2);
        mission.MarkObjectiveDone(3);
        Assert.Equal(["A", "C", "D", "completed with D"], heard);
        Assert.True(mission.IsMissionCompleted());
    }

    [Fact]
    public void The_last_goal_completes_the_mission_whatever_is_open()
    {
        mission.MarkObjectiveDone(3);
        mission.MarkObjectiveDone(0);
        Assert.Equal(["A", "completed with A"], heard);
        Assert.Equal(0, mission.GetCurrentObjectiveIndex());
    }

    [Fact]
    public void Progress_counts_for_the_current_goal()
    {
        mission.UpdateObjectiveProgress(0, 2, 3, notify: true);
        mission.UpdateObjectiveProgress(0, 4, 3, notify: true);
        mission.UpdateObjectiveProgress(1, 1, 3, notify: true);
        var goal = mission.GetCurrentObjective();
        Assert.Equal(("1 of 3, 66 %", 0), (Objective.FormatString(goal, goal.ProgressText!), mission.GetObjective(1).CurrentProgress));
    }
}
