using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Guardians who dash all the time in a place with little ground to land on.</summary>
internal sealed class BugGuardianDashNavMeshSceneController : BaseTestSceneScript
{
    public Transform spawnPosition = null!;

    protected override void OnStart()
    {
        base.OnStart();
        GameSettings.currentGameSettings.SetValue("master_guardian.multiDash.enabled", true);
        GameSettings.currentGameSettings.SetValue("master_guardian.multiDash.cooldown", 1f);
        Work.Start(this, Deploy());
    }

    private IEnumerator<Wait> Deploy()
    {
        yield return Wait.Frame;
        GenericLogic.SpawnSquad(spawnPosition.Position.ToVector2(), SquadType.MASTER_GUARDIAN, doTeleportAnim: false);
    }
}
