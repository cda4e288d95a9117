using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Searches twice, the second time only along direct paths, and reports an error if it finds different targets than expected.</summary>
internal sealed class ClosestTargetSearcherTestSceneController : BaseTestSceneScript
{
    [NameOf("player")] public string sourcePlayer = Players.PLAYER_0;
    [NameOf("player")] public List<string> targetTeams = [];
    public Transform targetSearchCenter = null!;
    public Range range = new();

    // The paths to the indirect targets are blocked by an obstacle.
    public TargetableBehaviour targetDirect = null!;
    public TargetableBehaviour targetIndirect = null!;
    public TargetableBehaviour targetDirectWithoutNavMovement = null!;
    public TargetableBehaviour targetIndirectWithoutNavMovement = null!;

    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly List<TargetableBehaviour> found = [];

    protected override void OnStart()
    {
        base.OnStart();
        targetSearcher.Init();
        Work.Start(this, Check());
    }

    private IEnumerator<Wait> Check()
    {
        yield return Wait.Frame;
        var parameters = new TargetSearcherParams
        {
            ignoreBarriers = true,
            checkInsideVision = false,
            transform = targetSearchCenter,
            player = Players.GetPlayerNumber(sourcePlayer),
            _targetPlayersFlags = Players.GetPlayerFlags(targetTeams),
        };
        Search(parameters);
        foreach (var target in (TargetableBehaviour[])[targetDirect, targetIndirect, targetDirectWithoutNavMovement, targetIndirectWithoutNavMovement])
            ExpectFound(target);

        parameters.checkStraightNavPath = true;
        Search(parameters);
        ExpectFound(targetDirect);
        ExpectFound(targetDirectWithoutNavMovement);
        ExpectMissing(targetIndirect);
        ExpectMissing(targetIndirectWithoutNavMovement);
    }

    private void Search(TargetSearcherParams parameters)
    {
        found.Clear();
        targetSearcher.CollectValidTargets(parameters, range, targetSearchCenter.Position.ToVector2(), found);
    }

    private void ExpectFound(TargetableBehaviour target)
    {
        if (!found.Contains(target)) Log.Error("Missing target in targets", target);
    }

    private void ExpectMissing(TargetableBehaviour target)
    {
        if (found.Contains(target)) Log.Error("Target shouldnt be found", target);
    }
}
