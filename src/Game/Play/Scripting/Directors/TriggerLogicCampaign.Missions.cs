using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Scripting;

// The player's goals.
public partial class TriggerLogicCampaign
{
    /// <summary>Contains the goals from the content and those that a script adds.</summary>
    protected readonly Mission primaryMission = new();

    public TriggerLogicCampaign()
    {
        MissionsManager = new MissionsManager(primaryMission);
        primaryMission.EventMissionCompleted.Add((_, _) => SaveVictory());
    }

    public MissionsManager MissionsManager { get; }

    public ProgressionSystem? ProgressionSystem { get; private set; }

    // When the last film begins, the last goal isn't always ticked off.
    bool MissionInfoProvider.IsMainMissionCompleted() => IsDecided && !primaryMission.IsMissionFailed();

    float MissionInfoProvider.GetMainMissionFactorCompleted() => MissionsManager.GetMainMissionFactorCompleted();

    /// <summary>Pays for the battle, and stores its result.</summary>
    public MissionStatus Pay()
    {
        GameManager.SaveEarned(null);
        return CalculateProgression();
    }

    /// <summary>Finds a goal by its name in the stage. An unknown name is a mistake of the caller and is reported.</summary>
    internal Objective? FindObjective(MissionType type, string key, Component asking)
    {
        if (Get<MissionsConfiguration>() is { } goals && goals.GetMissionObjectiveData(type, key) is { } goal)
            return MissionsManager.GetMainMission().GetObjective(goal.Index);
        Log.Error($"The stage has no goal \"{key}\"", asking);
        return null;
    }

    /// <summary>While a guest fights, none of the player's own heroes learns anything.</summary>
    protected override void CreateProgressionSystem() =>
        ProgressionSystem = new ProgressionSystemScript(this, IsHeroGuest ? null : GetSelectedHeroInStage());

    protected override void CreateMissions()
    {
        if (Stage is { } stage)
            primaryMission.DefeatCondition = Localization.GetLocalizedString(LevelsData.GetLevelData(stage.localizationKey).DefeatCondition, "");
        var configuration = Get<MissionsConfiguration>();
        var mission = configuration == null ? null : configuration.GetMissionData(MissionType.Primary);
        if (mission == null) return;
        foreach (var objective in mission.objectives)
            objective.Index = primaryMission.AddObjective(Objective.CreateLocalizedObjective(objective.localizationKey));
        primaryMission.SetCurrentObjective(0);
    }

    /// <summary>
    /// Shows in a goal how much of an attack is beaten. The total is the highest number of attackers that was still to be beaten. Scouts who join
    /// them don't take any of it back.
    /// </summary>
    protected void CountAttackers(int objective, [NameOf("wave")] string wave)
    {
        if (Get<StageWaves>()!.GetAttack(wave) is not { } attack) return;
        var goal = primaryMission.GetObjective(objective);
        var left = attack.CountLeft();
        var total = Math.Max(left, goal.TotalProgress);
        goal.UpdateProgress(Math.Max(goal.CurrentProgress, total - left), total);
    }

    /// <summary>Shows in a goal how many of the stage's attacks are beaten.</summary>
    protected void CountAttacks(int objective)
    {
        var waves = Get<StageWaves>()!;
        primaryMission.GetObjective(objective).UpdateProgress(waves.CountBeaten(), waves.AttackCount);
    }

    /// <summary>Shows in a goal how much is left of what has to be guarded, in percent.</summary>
    protected void ShowHealth(int objective, HealthBehaviour guarded) =>
        primaryMission.GetObjective(objective).Guarded = (int)MathF.Ceiling(100 * guarded.GetFactor());

    /// <summary>Returns the goal's index in the mission.</summary>
    protected int AddObjective([NameOf("text")] string key) => primaryMission.AddObjective(Objective.CreateLocalizedObjective(key));

    /// <summary>The last film can take half a minute, and the battle is only paid after it.</summary>
    private void SaveVictory()
    {
        if (ProgressionSystem == null || GenericLogic.IsGameFinished) return;
        GameManager.SaveEarned(() =>
        {
            CalculateProgression();
            GiveHonors();
        });
    }

    /// <summary>What a victory brings apart from its payment: awards, and after the last stage a new difficulty.</summary>
    private void GiveHonors()
    {
        EventVictory.Raise(this);
        if (GameManager.GetInstance().GetStagesManager().IsMainCampaignCompleted()) Savegame.SetBooleanSetting(SavegameConstants.ImpossibleModeUnlocked, true);
    }

    private MissionStatus CalculateProgression() => ProgressionSystem!.CalculateProgression(stageId, PlayedTime);
}
