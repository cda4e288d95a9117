using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Shows which targets can be attacked without a mark, and which only with one.</summary>
internal sealed class TargetOnlyTargetsPrototypeSceneController : BaseTestSceneScript
{
    public Transform targetsParent = null!;
    [NameOf("player")] public string sourcePlayer = Players.PLAYER_0;
    [NameOf("player")] public List<string> targetTeams = [];
    public Transform targetSearchCenter = null!;
    public Range range = new();
    public TargetSearcherParams targetSearcherParameters = new();

    public RangeAttackBehaviour rangeAttack = null!;
    public TargetSearcherParams.ManualPriorityFilter rangeAttackManualType = TargetSearcherParams.ManualPriorityFilter.All;

    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly List<TargetableBehaviour> targets = [];

    protected override void OnStart()
    {
        base.OnStart();
        targetSearcher.Init();
        targetSearcherParameters.SetSourcePlayer(Players.GetPlayerNumber(sourcePlayer));
        targetSearcherParameters.SetTargetPlayerFlags(Players.GetPlayerFlags(targetTeams));
        Keys.Released(Key.Alpha1, "only those with a mark are attacked", () => ForAll("Disabled autotarget", static target => target.isAutotargetable = false));
        Keys.Released(Key.Alpha2, "everybody is", () => ForAll("Enable autotarget", static target => target.isAutotargetable = true));
        Keys.Released(Key.Alpha3, "all get a mark", () => ForAll("Added target to manual targets", target => Mark(target, true)));
        Keys.Released(Key.Alpha4, "nobody has one", () => ForAll("Removed target from manual targets", target => Mark(target, false)));
        Keys.Released(Key.Alpha5, "counts whom a search finds (log)", Count);
    }

    protected override void AddTo(DebugPanelScript panel) =>
        panel.AddButton("", _ => ChooseNextType(), button => button.Text.Text = $"Gun: {rangeAttackManualType}");

    protected override void OnFrame()
    {
        if (rangeAttack != null) rangeAttack.TargetSearcherParams.manualPriorityFilter = rangeAttackManualType;
    }

    private void ChooseNextType() => rangeAttackManualType = rangeAttackManualType == TargetSearcherParams.ManualPriorityFilter.OnlyManual
        ? TargetSearcherParams.ManualPriorityFilter.All
        : rangeAttackManualType + 1;

    private void ForAll(string message, Action<TargetableBehaviour> change)
    {
        targets.Clear();
        targetsParent.Object.GetAllInChildren(targets);
        targets.ForEach(change);
        Log.Info(message);
    }

    private void Mark(TargetableBehaviour target, bool marked) => target.SetManualTargetedBy(marked, Players.GetPlayerFlags(sourcePlayer));

    private void Count()
    {
        targets.Clear();
        targetSearcher.CollectValidTargets(targetSearcherParameters, range, targetSearchCenter.Position.ToVector2(), targets);
        Log.Info($"Targets found: {targets.Count}");
    }
}
