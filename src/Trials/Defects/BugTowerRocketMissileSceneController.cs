namespace Quellmarch.Developer;

/// <summary>No one can die, so that rocket towers never run out of targets.</summary>
internal sealed class BugTowerRocketMissileSceneController : BaseTestSceneScript
{
    protected override void OnStart()
    {
        base.OnStart();
        LastingUnits.Strengthen();
    }
}
