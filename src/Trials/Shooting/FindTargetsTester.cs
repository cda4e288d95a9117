using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Searches for a soldier in every frame, but doesn't attack.</summary>
internal sealed class FindTargetsTester : Component
{
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParameters = new();
    private readonly Range range = new(20, 150);

    protected override void OnCreate()
    {
        searcherParameters.checkInsideVision = true;
        searcherParameters.checkStraightNavPath = true;
        searcherParameters.ignoreBarriers = false;
        searcherParameters.movementTargetType = MovementSpaceType.All;
        searcherParameters.source = Get<TargetableBehaviour>();
        searcherParameters.transform = Transform;
        searcherParameters._targetPlayersFlags = Players.GetPlayerFlags(Players.PLAYER_0);
    }

    protected override void OnStart() => targetSearcher.Init();

    protected override void OnFrame() => targetSearcher.FindTarget(searcherParameters, range, Transform.Position.ToVector2());
}
