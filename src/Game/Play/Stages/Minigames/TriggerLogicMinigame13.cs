using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Three bases to capture in any order. One of them calls the last wave of the first stage again.</summary>
public sealed class TriggerLogicMinigame13 : TriggerLogicMinigame
{
    [NameOf("object")] internal const string Base1 = "Base1", Base2 = "Base2", Base3 = "Base3";

    [NameOf("wave")] private const string LastAttack = "Base 3 at half";
    [NameOf("text")] private const string Smaller = "MINIGAME13_SMALLER";

    private const int Bases = 0, LastWave = 1; // indexes of the goals
    private const int AllBases = 3;
    private const float HalfBroken = 0.5f;

    private readonly List<string> standing = [Base1, Base2, Base3];
    private readonly Accumulator lookout = new() { total = 0.5f };
    private ObjectiveIndicatorScript? flag;
    private bool isWaveBeaten;

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1FellwrightSound", "Combat2");

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1FellwrightSound", "HighCombat2");

    public void RememberThem() => StageHint.Show(this, Smaller);

    /// <summary>True while the base that calls the last wave is doing so.</summary>
    public bool IsCalling()
    {
        var structure = SceneObject.Find(Base3)!.Get<CheckpointScript>()!.GetStructure();
        return structure == null || structure.Get<HealthBehaviour>()!.IsLessThan(HalfBroken);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        ShowObjectiveIndicator(standing[0]);
        CountFallen();
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        if (standing.Count == 0 && !isWaveBeaten && lookout.IsDue(Time.Delta)) FlagNext();
    }

    [TriggerEventHandler("Base 1 fallen")]
    public void OnBase1Fallen(TriggerEvent fallen) => OnBaseFallen(Base1);

    [TriggerEventHandler("Base 2 fallen")]
    public void OnBase2Fallen(TriggerEvent fallen) => OnBaseFallen(Base2);

    [TriggerEventHandler("Base 3 fallen")]
    public void OnBase3Fallen(TriggerEvent fallen) => OnBaseFallen(Base3);

    [TriggerEventHandler("Last wave beaten")]
    public void OnWaveBeaten(TriggerEvent beaten)
    {
        isWaveBeaten = true;
        EndIfDone();
    }

    private void OnBaseFallen(string name)
    {
        standing.Remove(name);
        HideCurrentObjectiveIndicator();
        CountFallen();
        if (standing.Count > 0) ShowObjectiveIndicator(standing[0]);
        else primaryMission.MarkObjectiveDone(Bases);
        EndIfDone();
    }

    /// <summary>When all control points are full, some of the last wave go to where a base has fallen.</summary>
    private void FlagNext()
    {
        var goal = primaryMission.GetObjective(LastWave);
        if (flag != null && flag.IsFor(goal) || EnemyScouts.IsPlayerBusy(world!)) return;
        if (Get<StageWaves>()!.GetAttack(LastAttack) is { EnemiesAlive.Count: > 0 } attack)
            flag = MissionsManager.ShowObjectiveIndicator(attack.EnemiesAlive.First().Object, goal);
    }

    private void CountFallen() => primaryMission.UpdateObjectiveProgress(Bases, AllBases - standing.Count, AllBases, notify: false);

    private void EndIfDone()
    {
        if (standing.Count > 0 || !isWaveBeaten) return;
        primaryMission.MarkObjectiveDone(LastWave);
        GenericLogic.KillAllLeftoverEnemies();
        GenericLogic.Victory();
    }
}
