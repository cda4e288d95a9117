using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// Three groups on one road. Each is beamed home when the attack on it is beaten. Only then is the next one attacked. Its goal counts the
/// attackers, and how many of the group are left.
/// </summary>
public sealed class TriggerLogicMinigame4 : TriggerLogicMinigame
{
    [NameOf("object")] private const string Group1 = "Group1", Group2 = "Group2", Group3 = "Group3";
    [NameOf("object")] private const string Place2 = "ObjectiveIndicatorReferenceLocation2", Place3 = "ObjectiveIndicatorReferenceLocation3";
    [NameOf("object")] private const string LastStones = "PatrolZoneLastStones", SecondClearing = "PatrolZoneDefeatAction";
    [NameOf("wave")] private const string FirstAttack = "TimeTriggerMinigameStart";
    [NameOf("event")] private const string SecondStart = "AreaTriggerMinigameAction", LastStart = "AreaTriggerMinigameFinalestart";
    [NameOf("text")] private const string WhoTheyAre = "MINIGAME_4_WHO_THEY_ARE";
    [NameOf("text")] private const string FirstThanks = "MINIGAME_4_THANKS_1", SecondThanks = "MINIGAME_4_THANKS_2", LastThanks = "MINIGAME_4_THANKS_3";
    [NameOf("song")] private const string OnTheWay = "Explore1", UnderAttack = "HighCombat1";

    private const float FadeTime = 0.35f, WayDelay = 1; // seconds

    private const float ClearingSize = 330;

    private const float HintDelay = 3; // seconds

    /// <summary>Uncover the places, and the ways out of the first two.</summary>
    public SceneObject visionsLocation1 = null!, visionsLocation1Exit = null!, visionsLocation2 = null!, visionsLocation2Exit = null!, visionsLocation3 = null!;

    private int objectiveDefendLocation1, objectiveMoveToLocation2, objectiveDefendLocation2, objectiveMoveToLocation3, objectiveDefendLocation3;
    private UnitGroupDefeatCondition? group1DefeatCondition, group2DefeatCondition, group3DefeatCondition; // until the group is home

    [TriggerEventHandler(FirstAttack)]
    public void OnLocation1Start(TriggerEvent start)
    {
        group1DefeatCondition = CreateDefeatConditionForUnitGroup(Group1);
        group2DefeatCondition = CreateDefeatConditionForUnitGroup(Group2);
        group3DefeatCondition = CreateDefeatConditionForUnitGroup(Group3);
    }

    [TriggerEventHandler("First attack beaten")]
    public void OnLocation1Completed(TriggerEvent beaten)
    {
        BringHome(Group1, FirstThanks, ref group1DefeatCondition, objectiveDefendLocation1);
        ShowWay(Place2, visionsLocation1Exit, SecondStart);
        PlaylistHandlerSoundGroup.PlaySong(OnTheWay);
    }

    [TriggerEventHandler(SecondStart)]
    public void OnLocation2Start(TriggerEvent reached) => Arrive(objectiveMoveToLocation2, visionsLocation2);

    [TriggerEventHandler("Second attack beaten")]
    public void OnLocation2Completed(TriggerEvent beaten)
    {
        BringHome(Group2, SecondThanks, ref group2DefeatCondition, objectiveDefendLocation2);
        ShowWay(Place3, visionsLocation2Exit, LastStart);
        PlaylistHandlerSoundGroup.PlaySong(OnTheWay);
    }

    [TriggerEventHandler(LastStart)]
    public void OnLocation3Start(TriggerEvent reached)
    {
        Arrive(objectiveMoveToLocation3, visionsLocation3);
        // The stones on the road would only watch the fight, and with them it would be too hard. So they walk away to where the second group was.
        SceneObject.Find(LastStones)!.Transform.Place(SceneObject.Find(SecondClearing)!.Transform.Position);
        DeactivateVisions(visionsLocation1);
        DeactivateVisions(visionsLocation1Exit);
    }

    [TriggerEventHandler("Last attack beaten")]
    public void OnLocation3Completed(TriggerEvent beaten)
    {
        var seconds = BringHome(Group3, LastThanks, ref group3DefeatCondition, objectiveDefendLocation3);
        GenericLogic.KillAllLeftoverEnemies();
        Work.Call(this, seconds, GenericLogic.Victory); // which hides the words
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveDefendLocation1 = AddObjective("OBJECTIVES_MINIGAME_STAGE_4_DEFEND_LOCATION_1");
        objectiveMoveToLocation2 = AddObjective("OBJECTIVES_MINIGAME_STAGE_4_MOVE_TO_LOCATION_2");
        objectiveDefendLocation2 = AddObjective("OBJECTIVES_MINIGAME_STAGE_4_DEFEND_LOCATION_2");
        objectiveMoveToLocation3 = AddObjective("OBJECTIVES_MINIGAME_STAGE_4_MOVE_TO_LOCATION_3");
        objectiveDefendLocation3 = AddObjective("OBJECTIVES_MINIGAME_STAGE_4_DEFEND_LOCATION_3");
        primaryMission.SetCurrentObjective(objectiveDefendLocation1);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        Work.Call(this, HintDelay, () => StageHint.Show(this, WhoTheyAre));
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        Count(objectiveDefendLocation1, FirstAttack, group1DefeatCondition);
        Count(objectiveDefendLocation2, SecondStart, group2DefeatCondition);
        Count(objectiveDefendLocation3, LastStart, group3DefeatCondition);
    }

    /// <summary>Soldiers that die before their group is attacked also count.</summary>
    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        var soldiers = new List<HealthBehaviour>();
        foreach (var group in (string[])[Group1, Group2, Group3])
        {
            var some = new List<HealthBehaviour>();
            SceneObject.Find(group)!.GetAllInChildren(some);
            soldiers.AddRange(some);
        }
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_4_NO_DEATHS, new AchievementLogicCompleteWithoutDeaths(soldiers));
    }

    private void Count(int objective, [NameOf("wave")] string attack, UnitGroupDefeatCondition? group)
    {
        if (group != null) primaryMission.GetObjective(objective).Guarded = group.AliveUnits;
        CountAttackers(objective, attack);
    }

    /// <summary>
    /// Somebody says goodbye first, so that the player looks there. Nobody dies on the doorstep. Returns the seconds until they leave, and the words
    /// with them.
    /// </summary>
    private float BringHome([NameOf("object")] string group, [NameOf("text")] string goodbye, ref UnitGroupDefeatCondition? defeat, int objective)
    {
        if (defeat != null) DeactivateDefeatCondition(defeat);
        defeat = null;
        var soldiers = CollectUnits(group).FindAll(static soldier => soldier.health != null && soldier.health.IsAlive());
        foreach (var soldier in soldiers) soldier.health!.SetInvulnerable(true);
        if (soldiers is [var speaker, ..]) StageHint.Speak(speaker.Object, goodbye);
        var seconds = ReadingTime.Of(Localization.GetLocalizedString(goodbye));
        Work.Call(this, seconds, () => TeleportOutUnitGroup(group));
        primaryMission.MarkObjectiveDone(objective);
        return seconds;
    }

    private void ShowWay([NameOf("object")] string place, SceneObject lights, [NameOf("event")] string start) => Work.Call(this, WayDelay, () =>
    {
        ShowObjectiveIndicator(place);
        ActivateVisions(lights);
        GenericLogic.ActivateTriggerByName(start);
        Work.Start(this, AwaitArrival(place, start));
    });

    /// <summary>The event watches the way, but a squad that ran ahead or a hero who lands next to the group doesn't pass it.</summary>
    private IEnumerator<Wait> AwaitArrival([NameOf("object")] string place, [NameOf("event")] string start)
    {
        var goal = primaryMission.GetCurrentObjective();
        while (!goal.IsDone)
        {
            if (IsSomebodyAt(SceneObject.Find(place)!)) SceneObject.Find(start)!.Get<TriggerEvent>()!.RaiseTriggerEvent();
            yield return Wait.Seconds(Utils.RATE_FIND_TARGETS_TIME);
        }
    }

    /// <summary>The soldiers waiting there aren't in a squad.</summary>
    private bool IsSomebodyAt(SceneObject place) => world!.GetSquads().Exists(squad => squad.HasLivingUnits() &&
        Utils.IsInRange(squad.Transform.Position.ToVector2(), place.Transform.Position.ToVector2(), ClearingSize));

    private void Arrive(int objective, SceneObject lights)
    {
        primaryMission.MarkObjectiveDone(objective);
        HideCurrentObjectiveIndicator();
        ActivateVisions(lights);
        PlaylistHandlerSoundGroup.PlaySong(UnderAttack);
    }

    private static void ActivateVisions(SceneObject visions)
    {
        visions.SetActive(true);
        foreach (var sight in GetSights(visions)) sight.FadeIn(FadeTime);
    }

    private static void DeactivateVisions(SceneObject visions)
    {
        foreach (var sight in GetSights(visions)) sight.Object.SetActive(false);
    }

    private static List<FixedUnitVisionScript> GetSights(SceneObject visions)
    {
        var sights = new List<FixedUnitVisionScript>();
        visions.GetAllInChildren(sights);
        return sights;
    }
}
