using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>A mine that clones itself to a place of the user's choice.</summary>
internal sealed class ReplicantMinesTestSceneScript : Component
{
    public PowerReplicantMinesController controllerScript = null!;
    public PowerReplicantMinesUnitScript mineScript = null!;

    protected override void OnStart()
    {
        controllerScript.OnMineSpawned(mineScript);
        TrialKeys.Of(this).Pressed(Key.D, "the oldest mine clones itself toward the pointer", () => controllerScript.DuplicateMine(TrialField.Pointer));
    }
}
