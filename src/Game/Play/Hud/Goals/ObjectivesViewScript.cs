using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>
/// Shows the current goal, and above it, for some seconds, the goals that have just been completed. The first goal also says how the stage is
/// lost. Nothing is shown twice: while a banner is about a goal, the list waits before it adds the goal or checks it off. It doesn't wait with
/// the last one, because the HUD leaves before the banner. Without a mission, the list is hidden.
/// </summary>
public sealed class ObjectivesViewScript : Component
{
    private const float LineHeight = 38, FirstLine = 10, Margin = 5, DoneStays = 5;
    private const float AboveFoldedGoal = 16;

    public Template lineTemplate = null!;

    /// <summary>Only as high as its lines, so that it hides less of the battle.</summary>
    public RectTransform panel = null!;

    public DefeatLineScript defeatLine = null!;

    public FoldedGoalScript fold = null!;

    private readonly List<ObjectiveIndividualTextScript> lines = [];
    private Mission? mission;
    private float emptyHeight;
    private (int Lines, float Defeat) arranged;
    private ObjectiveIndividualTextScript? waiting;
    private NotificationsView? banners;
    private bool hasToldHowToLose;

    protected override void OnCreate()
    {
        emptyHeight = panel.Height;
        panel.Object.SetActive(false);
    }

    protected override void OnStart()
    {
        banners = UniqueGameObjects.GetNotificationsView();
        if (TriggerLogic.Current is not TriggerLogicCampaign director) return;
        mission = director.MissionsManager.GetMainMission();
        mission.EventObjectiveChanged.Add(OnObjectiveChanged);
        mission.EventMissionCompleted.Add(OnObjectiveChanged);
        if (mission.IsMissionStarted()) ShowUpTo(mission.GetCurrentObjectiveIndex());
    }

    protected override void OnDestroy()
    {
        if (mission == null) return;
        mission.EventObjectiveChanged.Remove(OnObjectiveChanged);
        mission.EventMissionCompleted.Remove(OnObjectiveChanged);
    }

    /// <summary>
    /// Checked every frame, because completed lines disappear by themselves and a goal's progress can change without an event. The last step
    /// is often only counted when the goal is already done.
    /// </summary>
    protected override void OnLateFrame()
    {
        if (mission == null || lines.Count == 0) return;
        var hasNewText = false; // which can need a wider panel
        foreach (var line in lines) hasNewText |= line.UpdateValues();
        TickDone(mission);
        if (waiting != null && !IsInBanner(mission.GetObjective(lines.Count - 1))) ShowWaiting();
        var hasChanged = (CountShown(), defeatLine.Height) != arranged;
        if (hasChanged) fold.Open();
        if (fold.Move(hasOneGoal: arranged is (1, 0)) || hasChanged || hasNewText) Arrange();
    }

    private bool IsInBanner(Objective objective) => Exists(banners) && banners.IsTellingOf(objective);

    private void OnObjectiveChanged(Mission mission, Objective objective) => ShowUpTo(mission.GetCurrentObjectiveIndex());

    private void TickDone(Mission mission)
    {
        for (var i = 0; i < lines.Count; i++)
        {
            if (!mission.GetObjective(i).IsDone || lines[i].IsTicked) continue;
            if (IsInBanner(mission.GetObjective(i)) && !mission.IsMissionCompleted()) continue;
            if (lines[i] == waiting) waiting = null;
            panel.Object.SetActive(true);
            TellHowToLose();
            lines[i].Done(DoneStays, leave: true);
        }
    }

    /// <summary>Once, with the first goal that the list shows: a quick player has reached it before its banner leaves.</summary>
    private void TellHowToLose()
    {
        if (!hasToldHowToLose) defeatLine.Show(mission!);
        hasToldHowToLose = true;
    }

    private void ShowUpTo(int index)
    {
        if (lines.Count > index) return;
        while (lines.Count <= index) AddLine(mission!.GetObjective(lines.Count));
        for (var i = 0; i < index; i++)
            if (lines[i].IsShown && !mission!.GetObjective(i).IsDone) lines[i].Leave(0); // it was passed over: nothing counts for it anymore
        waiting = lines[^1];
        waiting.UpdateIsActive(active: false, done: false);
        Arrange();
    }

    private void ShowWaiting()
    {
        panel.Object.SetActive(true);
        waiting!.Activate(0);
        TellHowToLose();
        waiting = null;
    }

    private int CountShown()
    {
        var shown = 0;
        foreach (var line in lines)
            if (line.IsShown) shown++;
        return shown;
    }

    private void Arrange()
    {
        arranged = (CountShown(), defeatLine.Height);
        var (height, widest) = (float.Lerp(emptyHeight, AboveFoldedGoal, fold.Share), 0f);
        foreach (var line in lines)
        {
            if (!line.IsShown) continue;
            RectTransform.Of(line.Object).AnchoredPosition = new(0, -height - FirstLine);
            widest = Math.Max(widest, line.text.PreferredWidth);
            height += LineHeight;
        }
        fold.Place(widest);
        RectTransform.Of(defeatLine.Object).AnchoredPosition = new(0, -height);
        panel.Height = height + arranged.Defeat + Margin;
        panel.Object.SetActive(arranged.Lines > 0);
    }

    private void AddLine(Objective objective)
    {
        var line = lineTemplate.Instantiate().Get<ObjectiveIndividualTextScript>()!;
        line.Transform.SetParent(panel.Transform, keepWorld: false);
        line.SetObjective(objective);
        if (objective.IsDone) line.Done(DoneStays, leave: true); // the goal was completed before it was the current one
        else line.Activate(0);
        lines.Add(line);
    }
}
