using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Wolves behind the ice of three caves, which run home as soon as the ice breaks. The mission is won when all caves are open and no wolf
/// is still on its way. It is lost with the eighth dead wolf.
/// </summary>
public sealed class TriggerLogicMinigame20 : TriggerLogicMinigame
{
    private const float HomeRange = 150, LookAgain = 1, DefeatDelay = 2.5f;

    /// <summary>Where the wolves leave the field.</summary>
    public SceneObject dissappearArea = null!;

    /// <summary>The HUD counters for the wolves that are home and for the dead ones.</summary>
    public Template? stageHudTemplate, deathsHudTemplate;

    /// <summary>How many wolves are home, and how many can still get there.</summary>
    public ContainerValueEngine currentWolvesCount = new(), maxWolvesCount = new();

    public int fenrirsToLose = 8;

    /// <summary>Seconds until the last wolves have left an open cave.</summary>
    public float caveCheckdelay = 10;

    /// <summary>The ice in front of the caves.</summary>
    public List<HealthBehaviour> caves = [];

    private Stage15HarvestersHudImpl? _stageHud, deathsHud;
    private int fenrirsAlive, fenrirsDead, cavesOpen;

    private bool AllCavesOpen => cavesOpen == caves.Count;

    private bool NoFenrirsLeftAlive => fenrirsAlive < 1;

    public void CreateHud()
    {
        if (_stageHud != null) return;
        _stageHud = Stage15HarvestersHudImpl.Create(stageHudTemplate);
        deathsHud = Stage15HarvestersHudImpl.Create(deathsHudTemplate);
        UpdateHud();
    }

    /// <summary>
    /// Wolves that are home can no longer be seen or hurt, and they bite nobody. They stay where they are, because a unit that leaves the
    /// field counts as dead.
    /// </summary>
    public void DissapearWolves()
    {
        var home = dissappearArea.Transform.Position.ToVector2();
        foreach (var wolf in world!.GetPlayerUnits(Players.PLAYER_2).ToList())
        {
            if (!IsWolf(wolf) || !wolf.IsTargetable() || !Utils.IsInRange(home, wolf.GetPosition(), HomeRange)) continue;
            TakeOut(wolf);
            fenrirsAlive--;
            currentWolvesCount.SetFloat(currentWolvesCount.GetFloat() + 1);
        }
    }

    protected override void Init()
    {
        base.Init();
        ShowAll();
        world!.EventEntityAdded.Add(EventEntityAdded);
        world.EventEntityRemoved.Add(HandleEntityRemoved);
        foreach (var cave in caves) cave.EventDeath.Add(HealthOnEventCaveDeath);
        Work.Start(this, CheckVictoryCondition());
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        UpdateHud();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (world == null) return;
        world.EventEntityAdded.Remove(EventEntityAdded);
        world.EventEntityRemoved.Remove(HandleEntityRemoved);
    }

    private static bool IsWolf(TargetableBehaviour unit) => unit.Get<FenrirSquadUnitScript>() != null;

    private static void TakeOut(TargetableBehaviour wolf)
    {
        new Untouchable().Begin(wolf, wolf.Get<ActionsBehaviour>()); // without its actions, a panic can't end and let it bite again
        wolf.Object.Child("Model")!.SetActive(false);
    }

    private void UpdateHud()
    {
        if (_stageHud != null) _stageHud.UpdateCount((int)currentWolvesCount.GetFloat(), (int)maxWolvesCount.GetFloat());
        if (deathsHud != null) deathsHud.UpdateCount(fenrirsDead, fenrirsToLose);
    }

    private void EventEntityAdded(TargetableBehaviour unit)
    {
        if (IsWolf(unit)) fenrirsAlive++;
    }

    private void HandleEntityRemoved(TargetableBehaviour unit)
    {
        if (!IsWolf(unit)) return;
        fenrirsAlive--;
        maxWolvesCount.SetFloat(maxWolvesCount.GetFloat() - 1);
        if (++fenrirsDead == fenrirsToLose) GenericLogic.Defeat(unit.GetPosition(), DefeatDelay, DefeatScrollSpeed);
    }

    private void HealthOnEventCaveDeath(HealthBehaviour cave) => Work.Call(this, caveCheckdelay, () => cavesOpen++);

    private IEnumerator<Wait> CheckVictoryCondition()
    {
        do
        {
            yield return Wait.Seconds(LookAgain);
            DissapearWolves();
        }
        while (!AllCavesOpen || !NoFenrirsLeftAlive || fenrirsDead >= fenrirsToLose);
        primaryMission.MarkObjectiveDone(primaryMission.GetObjectiveCount() - 1);
        GenericLogic.Victory(0, stopMovingUnits: false);
    }
}
